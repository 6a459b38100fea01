import { table } from '../table';

export const orgs = table({});
