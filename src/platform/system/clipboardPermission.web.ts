import type { MayReadClipboard } from './clipboardPermission.types';

// Browsers that don't know this permission reject the query.
const READING = { name: 'clipboard-read' as PermissionName };

export const mayReadClipboard: MayReadClipboard = async () => {
  try {
    return (await navigator.permissions.query(READING)).state === 'granted';
  } catch {
    return false;
  }
};
