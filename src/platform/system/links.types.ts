/** Addresses handed to the system, and those that the system hands to the client. */
export type Links = {
  /** False when nothing opened the address. */
  open(url: string): Promise<boolean>;
  /** The link that started the client; null when it was simply opened. */
  initial(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
};
