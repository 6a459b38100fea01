/** Says a text to people who use a screen reader; others notice nothing. */
export type Announce = (text: string) => void;
