import { table } from '../table';

export const profile = table({});
