import type { RemovePrivateFolders } from './privateFolders.types';

/** No file outlives the page. */
export const removePrivateFolders: RemovePrivateFolders = () => {};
