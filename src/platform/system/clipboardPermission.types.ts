/**
 * Whether the clipboard can be read without a user gesture. A browser would prompt unless permission was granted
 * earlier.
 */
export type MayReadClipboard = () => Promise<boolean>;
