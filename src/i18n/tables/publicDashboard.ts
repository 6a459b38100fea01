/*
 * Passes an empty object to `table`, so no keys come from here.
 */
import { table } from '../table';

export const publicDashboard = table({});
