/**
 * Calls `handler` when the user asks to go back outside the navigation's own header: the system's key or
 * gesture on Android, Escape in a browser. Newest handler first; true ends the walk.
 */
export type OnBackKey = (handler: () => boolean) => () => void;
