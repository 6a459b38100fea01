import type { PointField } from '@/api/data/catalog';
import type { ConnectRequest } from '@/api/data/connections';
import { fromServerTaggedId } from '@/api/serverTaggedId';
import type { Credential } from '../catalogue/systemEntry';

export type ConnectPoint = { id: string; name: string; disabled?: boolean };

/** What was typed, by field key; an untouched field is absent. Maps, because the keys come from the service. */
export type Typed = ReadonlyMap<string, string>;

export type ConnectDraft = { credentials: Typed; byPoint: ReadonlyMap<string, Typed> };

export const EMPTY_DRAFT: ConnectDraft = { credentials: new Map(), byPoint: new Map() };

export function withCredential(draft: ConnectDraft, key: string, text: string): ConnectDraft {
  return { ...draft, credentials: new Map(draft.credentials).set(key, text) };
}

export function withPointValue(
  draft: ConnectDraft,
  pointId: string,
  key: string,
  text: string,
): ConnectDraft {
  const values = new Map(draft.byPoint.get(pointId)).set(key, text);
  return { ...draft, byPoint: new Map(draft.byPoint).set(pointId, values) };
}

export function credentialsComplete(creds: Credential[], { credentials }: ConnectDraft): boolean {
  return creds.every(({ key, required }) => required === false || credentials.get(key)?.trim());
}

/** The points that have every required field; the others are left out of the connection. */
export function connectablePointIds(
  points: ConnectPoint[],
  fields: PointField[],
  { byPoint }: ConnectDraft,
): string[] {
  const isFilled = (id: string) =>
    fields.every(({ key, required }) => !required || byPoint.get(id)?.get(key)?.trim());
  return points.filter(({ id, disabled }) => !disabled && isFilled(id)).map(({ id }) => id);
}

export function connectRequest(
  pluginId: string,
  pointIds: string[],
  fields: PointField[],
  draft: ConnectDraft,
): ConnectRequest {
  const configOf = (id: string) =>
    Object.fromEntries(
      fields.map(({ key }) => [key, draft.byPoint.get(id)?.get(key)?.trim() ?? '']),
    );
  return {
    plugin_id: pluginId,
    point_ids: pointIds.map(fromServerTaggedId),
    // Untrimmed: a password may begin or end with a space.
    credentials: Object.fromEntries(draft.credentials),
    ...(fields.length > 0 && {
      point_config: Object.fromEntries(
        pointIds.map((id) => [fromServerTaggedId(id), configOf(id)]),
      ),
    }),
  };
}
