import { api } from '../client';
import { path } from '../path';

export type FrontolKassa = {
  id: string;
  computer_name: string | null;
  hostname: string | null;
  site_name: string | null;
  reader_version: string | null;
  last_seen_at: string | null;
  open_cheques: number | null;
  point_id: string | null;
};

export type FrontolKassasReply = {
  agent_linked: boolean;
  kassas: FrontolKassa[];
  points: { point_id: string; point_name: string }[];
};

/** Cash desks of Frontol shops, which belong to a point itself. */
export const frontolKassas = {
  list: (org: string) => api<FrontolKassasReply>(path`/orgs/${org}/frontol-kassas`),

  /** Without a point the desk becomes free. */
  bind: (org: string, kassa: string, pointId: string | null) =>
    api(path`/orgs/${org}/frontol-kassas/${kassa}`, { method: 'PUT', body: { point_id: pointId } }),
};
