/*
 * An empty table; the editor's prompts stand in `editor/standInPrompts`.
 */
import { table } from '../table';

export const editor = table({});
