/*
 * Exports a table with no entries, hence no text keys.
 */
import { table } from '../table';

export const empty = table({});
