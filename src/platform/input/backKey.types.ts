/**
 * Calls `handler` on Android's back key or gesture and on Escape in a browser. The newest handler runs first;
 * returning true stops the rest.
 */
export type OnBackKey = (handler: () => boolean) => () => void;
