/*
 * Renders nothing, so it takes up no room in a browser.
 */
import type { KeyboardSpace as Twin } from './keyboardSpace.types';

export const KeyboardSpace: Twin = () => null;
