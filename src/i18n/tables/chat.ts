/*
 * Exports a table without entries, so it contributes no text keys.
 */
import { table } from '../table';

export const chat = table({});
