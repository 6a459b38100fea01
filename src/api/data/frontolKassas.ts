/*
 * Lists an organisation's Frontol cash desks together with its points, and ties a desk to one of
 * them or frees it. Here the tie is a point id, whereas the restaurant desks in kassas are tied to
 * a binding; the readers of the common desk fields are shared with that module.
 */
import { api } from '../client';
import { path } from '../path';
import { flag, id, listOf, listOrEmpty, numberOrNull, shape, text, textOrNull } from '../reply';
import { deskFields } from './kassas';

export type FrontolKassa = {
  id: string;
  computer_name: string | null;
  hostname: string | null;
  site_name: string | null;
  reader_version: string | null;
  last_seen_at: string | null;
  open_cheques: number | null;
  /**
   * Null while the desk is free, which is also what bind sends to free it.
   */
  point_id: string | null;
};

export type FrontolKassasReply = {
  agent_linked: boolean;
  kassas: FrontolKassa[];
  points: { point_id: string; point_name: string }[];
};

const readKassas = shape<FrontolKassasReply>({
  agent_linked: flag,
  kassas: listOf(
    shape<FrontolKassa>({ ...deskFields, open_cheques: numberOrNull, point_id: textOrNull }),
  ),
  points: listOrEmpty(shape({ point_id: id, point_name: text })),
});

/** Cash desks of Frontol shops, which belong to a point itself. */
export const frontolKassas = {
  list: (org: string) => api(path`/orgs/${org}/frontol-kassas`).then(readKassas),

  /** Without a point the desk becomes free. */
  bind: (org: string, kassa: string, pointId: string | null) =>
    api(path`/orgs/${org}/frontol-kassas/${kassa}`, { method: 'PUT', body: { point_id: pointId } }),
};
