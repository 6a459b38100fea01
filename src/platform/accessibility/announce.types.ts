/** Announces a text to screen readers. */
export type Announce = (text: string) => void;
