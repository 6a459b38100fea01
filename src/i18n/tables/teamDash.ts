import { table } from '../table';

export const teamDash = table({});
