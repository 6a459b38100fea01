/*
 * Exports a table that has no entries and adds no keys.
 */
import { table } from '../table';

export const dashboard = table({});
