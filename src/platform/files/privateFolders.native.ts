/*
 * Starts deleting each private folder of the cache directory without waiting; a failed deletion is
 * ignored.
 */
import { files } from './files';
import { PRIVATE_FOLDERS, type RemovePrivateFolders } from './privateFolders.types';

export const removePrivateFolders: RemovePrivateFolders = () => {
  for (const folder of PRIVATE_FOLDERS) {
    files.remove(files.join(files.cacheDir(), folder)).catch(() => {});
  }
};
