/**
 * Makes a browser ask before its tab is closed or reloaded, until the returned function is called. The client itself
 * doesn't reload the page meanwhile.
 */
export type GuardUnload = () => () => void;

/** Whether something unsaved would be lost with the page. */
export type IsUnloadGuarded = () => boolean;
