export type PendingLink = {
  /** False when nothing could open the URL. */
  open(url: string): Promise<boolean>;
  /** When there is nothing to open after all. */
  drop(): void;
};

/** Outgoing URLs and incoming deep links. */
export type Links = {
  /** False when nothing could open the URL. */
  open(url: string): Promise<boolean>;
  /**
   * For a URL that a request has yet to bring. Call it within the press: Safari lets nothing open later on.
   *
   * @param waiting what an empty tab says meanwhile
   */
  openLater(waiting: string): PendingLink;
  /** The deep link that launched the app, if any. */
  initial(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
};
