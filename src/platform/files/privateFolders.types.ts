/** The folders of the cache directory that hold an organisation's files. */
export const PRIVATE_FOLDERS = ['attachment-preview-v1', 'chat-files-v1', 'report-pdf-v1'] as const;

export type PrivateFolder = (typeof PRIVATE_FOLDERS)[number];

/**
 * Deletes what earlier runs left in these folders. The caches load lazily, so one that this run never used isn't
 * there to clear itself at sign-out.
 */
export type RemovePrivateFolders = () => void;
