/*
 * Does nothing, so shared code can call it without checking the platform.
 */
import type { AskBeforeUnload } from './beforeUnload.types';

export const askBeforeUnload: AskBeforeUnload = () => {};
