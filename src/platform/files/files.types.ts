export type DownloadResult = { status: number; uri: string };

/** Files of this device, named by URI. Every write creates missing folders and replaces an existing file. */
export type Files = {
  /** Ends with "/". The system may empty it at any time. */
  cacheDir(): string;
  /** A folder in the cache for the signed-in user's files. Logout deletes it, even if its owner was never loaded. */
  sessionDir(name: string): string;
  /** False in a browser, where the cache lives in the page's memory. */
  survivesRestart: boolean;
  /** The URI of `names` under a folder. Each name is one plain path segment and can't lead out of the folder. */
  join(folderUri: string, ...names: string[]): string;
  /** Null when there is no file (or a folder) at the URI. */
  size(uri: string): Promise<number | null>;
  /** The names in a folder; none when it is missing. */
  list(folderUri: string): Promise<string[]>;
  readText(uri: string): Promise<string>;
  /** The text of the first 128 bytes. */
  readStart(uri: string): Promise<string>;
  readBase64(uri: string): Promise<string>;
  writeText(uri: string, text: string): Promise<void>;
  writeBase64(uri: string, base64: string): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  /** Removes a file, or a folder with its content. Succeeds when there is nothing to remove. */
  remove(uri: string): Promise<void>;
  /** Resolves with the HTTP status, and writes only on success. Rejects when the connection fails. */
  download(url: string, uri: string, headers?: Record<string, string>): Promise<DownloadResult>;
  /** What an image, a web view or an upload can load the file from: the URI itself, or a browser's object URL. */
  loadableUri(uri: string): string;
};
