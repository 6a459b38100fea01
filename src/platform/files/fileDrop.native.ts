/*
 * Reports no drag and leaves `onFiles` uncalled, whatever it is given.
 */
import type { UseFileDrop } from './fileDrop.types';

export const useFileDrop: UseFileDrop = () => false;
