/** Cached files of the signed-in user. Logout deletes them whether or not the code that wrote them is loaded. */
export type SessionFiles = {
  /**
   * Where a feature keeps its files: on a phone the URI of a folder (not created yet), in a browser the prefix of
   * its keys in the database's "files" store.
   */
  folder(name: string): string;
  /** Never rejects. */
  clear(): Promise<void>;
};
