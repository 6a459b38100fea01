/*
 * Passes an empty object to `table`, so it holds no entries.
 */
import { table } from '../table';

export const web = table({});
