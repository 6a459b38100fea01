/** While true, a browser asks before its tab is closed or reloaded. Android ends the app without a word. */
export type AskBeforeUnload = (asks: boolean) => void;
