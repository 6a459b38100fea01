import { randomUUID } from 'node:crypto';
import type { ActivityItem } from '../../../src/api/organisation/activity.ts';
import type { Service } from '../../service.ts';
import { hasRole } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Member, Organisation } from '../../world/records.ts';

type LoggedEvent = Omit<ActivityItem, 'subject_name'> & {
  /** A dashboard or report, whose name is looked up in the reader's language. */
  subject_id?: string | null;
  subject_name?: string | null;
};

const HOUR_MS = 3_600_000;
const SAMPLE_VISITS = 42;

/** What each member has done. Those of the sample restaurants start with a few weeks of visits. */
export function activityLog({ world, clock }: Service) {
  const sampleOrg = world.organisations.find(({ id }) => id === 'mindal');
  const founders = new Set(sampleOrg?.members);
  const of = perRecord<Member, LoggedEvent[]>((member) =>
    sampleOrg && founders.has(member) ? sampleHistory(sampleOrg, member) : [],
  );

  return {
    of,
    add(member: Member, event: Partial<LoggedEvent> & { kind: string }) {
      of(member).push({ id: randomUUID(), occurred_at: clock.iso(), meta: null, ...event });
    },
  };
}

/** Visits of different lengths, the newest of which ends when the member was last seen. */
function sampleHistory(org: Organisation, member: Member): LoggedEvent[] {
  const seen = org.dashboards.filter(
    ({ grants, personal }) =>
      !personal && (hasRole(member, 'admin') || grants.includes(member.personId)),
  );
  const lastSeen = Date.parse(member.last_seen_at ?? '');
  if (Number.isNaN(lastSeen)) return [];

  return Array.from({ length: SAMPLE_VISITS }, (_, visit) => {
    const subject_id = seen[visit % seen.length]?.id;
    const steps: Pick<LoggedEvent, 'kind' | 'meta'>[] = [{ kind: 'app_open', meta: null }];
    if (visit % 5 !== 3) {
      const period = visit % 3 === 1 ? 'week' : 'day';
      steps.push({ kind: 'dashboard_view', meta: { period, seconds: 45 + ((visit * 53) % 130) } });
    }
    if (visit % 2 === 0)
      steps.push({ kind: 'dashboard_view', meta: { period: 'month', seconds: 38 } });
    if (visit % 6 === 0 && hasRole(member, 'regular'))
      steps.push({ kind: 'dashboard_edit', meta: { source: 'ai' } });
    const end = lastSeen - (visit * 12 - (visit % 2) * 7.3) * HOUR_MS;
    return steps.map((step, index) => ({
      ...step,
      id: `${member.personId}-${visit}-${index}`,
      occurred_at: new Date(end - (steps.length - 1 - index) * 3 * 60_000).toISOString(),
      subject_id: step.kind === 'app_open' ? null : subject_id,
    }));
  }).flat();
}
