/*
 * An empty table, from which no text key comes.
 */
import { table } from '../table';

export const liveActivity = table({});
