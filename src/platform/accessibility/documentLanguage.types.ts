/** Tells screen readers and the hyphenator which language the interface is in. */
export type SetDocumentLanguage = (tag: string) => void;
