/**
 * Takes the files dropped anywhere on the window while `enabled`, and says whether some are being dragged over it.
 * Of several listeners the newest gets them.
 */
export type UseFileDrop = (enabled: boolean, onFiles: (files: File[]) => void) => boolean;
