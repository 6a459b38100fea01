/** Outgoing URLs and incoming deep links. */
export type Links = {
  /** False when nothing could open the URL. */
  open(url: string): Promise<boolean>;
  /** The deep link that launched the app, if any. */
  initial(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
};
