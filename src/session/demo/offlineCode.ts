import { buildSettings } from '@/platform/version/buildSettings';

/** Whether the offline demo takes a code: the one that its build names, or else any six digits. */
export function isOfflineCode(code: string): boolean {
  const { offlineCode } = buildSettings;
  return offlineCode ? code === offlineCode : /^\d{6}$/.test(code);
}
