import type { Point } from '@/session/points';
import type { SystemEntry } from '../catalogue/systemEntry';
import { canConnectMore } from './catalogGroups';
import type { ConnectPoint } from './connectDraft';

/** A point to connect systems to, with the plugin id of each of its bindings. */
export type CatalogPoint = Pick<Point, 'id' | 'name' | 'city'> & { connectedIds: string[] };

const countOf = ({ id }: SystemEntry, { connectedIds }: CatalogPoint) =>
  connectedIds.filter((other) => other === id).length;

/** What a connect form opens with. Take it once: the form's own success would disable its points. */
export type ConnectTarget = { sys: SystemEntry; points: ConnectPoint[] };

/** A point that lacks the city which the system needs, or has the system already, is disabled. */
export function connectTarget(sys: SystemEntry, points: CatalogPoint[]): ConnectTarget {
  const isDisabled = (point: CatalogPoint) =>
    (sys.geo && !point.city) || !canConnectMore(sys, countOf(sys, point));
  return {
    sys,
    points: points.map((point) => ({
      id: point.id,
      name: point.name,
      disabled: isDisabled(point),
    })),
  };
}

/** What the catalogue offers for a system: "add" where every point that can take it has one already. */
export function catalogOffer(
  sys: SystemEntry,
  points: CatalogPoint[],
): 'needsCity' | 'connected' | 'add' | 'connect' {
  const suitable = points.filter(({ city }) => !sys.geo || city);
  if (suitable.length === 0) return 'needsCity';
  const open = suitable.filter((point) => canConnectMore(sys, countOf(sys, point)));
  if (open.length === 0) return 'connected';
  return open.every((point) => countOf(sys, point) > 0) ? 'add' : 'connect';
}
