import { table } from '../table';

export const notifSettings = table({});
