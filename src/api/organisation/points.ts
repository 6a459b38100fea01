import { api } from '../client';
import { path } from '../path';

export type PointRecord = {
  id: string;
  name: string;
  city: string;
  city_id: string;
  city_region?: string | null;
  country?: string | null;
  currency?: string | null;
};

type PointFields = { name: string; city_id: string | null; currency: string };

/** An organisation's points of sale. */
export const points = {
  list: (org: string) => api<PointRecord[]>(path`/orgs/${org}/points`),

  create: (org: string, body: PointFields) =>
    api<PointRecord>(path`/orgs/${org}/points`, { method: 'POST', body }),

  update: (org: string, point: string, body: PointFields) =>
    api<PointRecord>(path`/orgs/${org}/points/${point}`, { method: 'PATCH', body }),

  remove: (org: string, point: string) =>
    api(path`/orgs/${org}/points/${point}`, { method: 'DELETE' }),
};
