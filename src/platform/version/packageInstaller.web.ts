/*
 * Reports that a browser has no installer, and rejects any download or install.
 */
import type { PackageInstaller } from './packageInstaller.types';

const refuse = () => Promise.reject(new Error('A browser installs no packages'));

export const packageInstaller: PackageInstaller = {
  isAvailable: () => false,
  download: refuse,
  install: refuse,
};
