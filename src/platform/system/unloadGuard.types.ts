/** Makes a browser ask before its tab is closed or reloaded, until the returned function is called. */
export type GuardUnload = () => () => void;
