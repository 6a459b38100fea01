/** A folder of the signed-in user's cache, then the names that lead to one text in it. */
export type TextPath = readonly [folder: string, ...names: string[]];

/** Texts of many megabytes that outlive a restart, in a browser too. Logout deletes them. */
export type SessionTexts = {
  write(path: TextPath, text: string): Promise<void>;
  /** Rejects when it is gone: the system may empty the cache at any time. */
  read(path: TextPath): Promise<string>;
  remove(path: TextPath): Promise<void>;
};
