import type { MayReadClipboard } from './clipboardPermission.types';

// Not every browser knows this permission; those that don't say so by failing.
const READING = { name: 'clipboard-read' as PermissionName };

export const mayReadClipboard: MayReadClipboard = async () => {
  try {
    return (await navigator.permissions.query(READING)).state === 'granted';
  } catch {
    return false;
  }
};
