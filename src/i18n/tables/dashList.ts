/*
 * An empty table: no text key is defined here.
 */
import { table } from '../table';

export const dashList = table({});
