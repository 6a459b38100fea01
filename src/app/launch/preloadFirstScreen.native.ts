/** A native bundle has nothing to preload. */
export {};
