import type { Point } from '@/session/points';
import { uniqueDashName, type Dashboard } from '../dashboard';

/** The dashboard that a new one is a copy of. */
export type CopySource = {
  dashboard: Dashboard;
  /** Null when it belongs to the current organisation. */
  org: SourceOrg | null;
};

export type SourceOrg = { id: string; name: string };

/** What the form of a new dashboard begins with. */
export function prefilledForm(source: CopySource, takenNames: string[], points: Point[]) {
  return {
    name: uniqueDashName(source.dashboard.name, takenNames),
    // Another organisation's points mean nothing here; of a single one there is no choice to make.
    pointIds: source.org
      ? points.length === 1
        ? points.map(({ id }) => id)
        : []
      : source.dashboard.pointIds,
  };
}
