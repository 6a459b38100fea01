/*
 * Derives what the screens show about desks from a list, a binding id and a clock value that the
 * caller passes in. `kassasStatus` sums up the bound desks through `kassaRowState`, so a row and
 * the summary agree when both get the same `now`. `frontolAsKassas` reshapes the other reply, so
 * that the same functions and list can serve both kinds.
 */
import type { FrontolKassasReply } from '@/api/data/frontolKassas';
import type { Kassa, KassaPoint } from '@/api/data/kassas';

export const KASSA_SILENT_MS = 600_000;

export type KassaState = 'free' | 'elsewhere' | 'never' | 'live' | 'silent';

export type KassasStatus =
  | { tone: 'error'; key: 'mng.kassa.statusNone' }
  | { tone: 'warn'; key: 'mng.kassa.statusSilent'; name: string }
  | { tone: 'ok'; key: 'mng.kassa.statusOk'; n: number };

export function kassaRowState(
  { binding_id, last_seen_at }: Kassa,
  bindingId: string,
  now: number,
): KassaState {
  // A desk of another binding is sorted out before its report time is looked at.
  if (binding_id !== bindingId) return binding_id === null ? 'free' : 'elsewhere';
  if (!last_seen_at) return 'never';
  // Exactly 600000 ms counts as silent. A date that does not parse gives NaN, and the comparison
  // is then false, so it is silent too.
  return now - Date.parse(last_seen_at) < KASSA_SILENT_MS ? 'live' : 'silent';
}

export function kassasStatus(kassas: Kassa[], bindingId: string, now: number): KassasStatus {
  const bound = kassas.filter(({ binding_id }) => binding_id === bindingId);
  if (bound.length === 0) return { tone: 'error', key: 'mng.kassa.statusNone' };
  // 'never' counts as offline as well. The first such desk in list order gives its name to the
  // warning.
  const offline = bound.find((kassa) => kassaRowState(kassa, bindingId, now) !== 'live');
  if (offline) return { tone: 'warn', key: 'mng.kassa.statusSilent', name: kassaTitle(offline) };
  return { tone: 'ok', key: 'mng.kassa.statusOk', n: bound.length };
}

export function kassaTitle({ computer_name, hostname, id }: Kassa): string {
  return computer_name || hostname || id.slice(0, 8);
}

/** Frontol desks are bound to a point itself, so its id stands in for the binding's. */
export function frontolAsKassas({ kassas, points }: FrontolKassasReply): {
  kassas: Kassa[];
  points: KassaPoint[];
} {
  return {
    kassas: kassas.map((kassa) => ({
      ...kassa,
      open_orders: kassa.open_cheques,
      binding_id: kassa.point_id,
      department_name: null,
    })),
    points: points.map((point) => ({ ...point, binding_id: point.point_id })),
  };
}
