/**
 * Runs `load`, which imports code that somebody is waiting for. A deployment removes the old build's chunks, so
 * when one fails although the host answers, the page is reloaded, once per build and never over something unsaved.
 * Otherwise it rejects: with `OutdatedPage` if the host answers, else like `load`.
 */
export type WithChunkRecovery = <Module>(load: () => Promise<Module>) => Promise<Module>;

/** Calls `listener` before such a reload, to store what has been pressed. */
export type OnRecovery = (listener: () => void) => void;
