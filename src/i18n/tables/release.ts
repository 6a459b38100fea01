/*
 * Passes an empty object to `table`, so no wording is defined.
 */
import { table } from '../table';

export const release = table({});
