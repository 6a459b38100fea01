/*
 * Resolves to true without asking the system, so nothing here waits for a permission.
 */
import type { MayReadClipboard } from './clipboardPermission.types';

export const mayReadClipboard: MayReadClipboard = async () => true;
