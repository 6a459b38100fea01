import type { TabStorage } from './tabStorage.types';

/** An app has no page to reload. */
export const tabStorage: TabStorage = { get: () => null, set: () => {} };
