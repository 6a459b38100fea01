/*
 * Ignores the request, since a phone has no browser tab to ask about.
 */
import type { AskBeforeUnload } from './unloadQuestion.types';

export const askBeforeUnload: AskBeforeUnload = () => {};
