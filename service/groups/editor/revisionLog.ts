import { randomUUID } from 'node:crypto';
import { Failure } from '../../http/failure.ts';
import type { Service } from '../../service.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';
import { TEXTS } from './texts.ts';

export type Revision = {
  id: string;
  number: number;
  source: 'baseline' | 'manual' | 'ai' | 'rollback';
  request: string | null;
  authorId: string | null;
  createdAt: string;
  /** The dashboard's widgets once the revision was made. */
  widgets: PlacedWidget[];
};

const versionsOf = (widgets: PlacedWidget[]) =>
  widgets
    .map(({ version_id }) => version_id)
    .sort()
    .join();

export const revisionConflict = () =>
  new Failure('DASHBOARD_REVISION_CONFLICT', 409, TEXTS.conflict);

/** Each dashboard's revisions, oldest first. */
export function revisionLog({ clock }: Service) {
  const stored = perRecord<Dashboard, Revision[]>(() => []);

  function record(
    dashboard: Dashboard,
    source: Revision['source'],
    authorId: string | null = null,
    request: string | null = null,
  ) {
    const log = stored(dashboard);
    const widgets = structuredClone(dashboard.widgets);
    const revision = {
      id: randomUUID(),
      number: log.length + 1,
      source,
      request,
      authorId,
      createdAt: clock.iso(),
      widgets,
    };
    log.push(revision);
    return revision;
  }

  /** Other groups change widgets without knowing of revisions; what they did is recorded here. */
  function current(dashboard: Dashboard): Revision {
    const last = stored(dashboard).at(-1);
    if (last && versionsOf(last.widgets) === versionsOf(dashboard.widgets)) return last;
    return record(dashboard, last ? 'manual' : 'baseline');
  }

  /** Empty until the editor has first worked on the dashboard. */
  function of(dashboard: Dashboard): Revision[] {
    if (stored(dashboard).length > 0) current(dashboard);
    return stored(dashboard);
  }

  return { record, current, of };
}
