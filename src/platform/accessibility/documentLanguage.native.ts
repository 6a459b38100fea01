import type { SetDocumentLanguage } from './documentLanguage.types';

// TalkBack detects the language of each text by itself.
export const setDocumentLanguage: SetDocumentLanguage = () => {};
