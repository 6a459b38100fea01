import type { MayReadClipboard } from './clipboardLeave.types';

export const mayReadClipboard: MayReadClipboard = async () => true;
