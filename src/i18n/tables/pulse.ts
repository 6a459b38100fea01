/*
 * Passes an empty object to `table`, so it adds no wordings.
 */
import { table } from '../table';

export const pulse = table({});
