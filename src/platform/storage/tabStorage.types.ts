/** Texts that outlive a reload of the page, but not its browser tab. */
export type TabStorage = {
  get(key: string): string | null;
  /** Null removes it. */
  set(key: string, text: string | null): void;
};
