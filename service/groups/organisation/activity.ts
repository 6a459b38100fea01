import { randomUUID } from 'node:crypto';
import type {
  activity as activityApi,
  ActivityItem,
} from '../../../src/api/organisation/activity.ts';
import { isRecord } from '../../http/fields.ts';
import { badRequest } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { inLanguage } from '../../world/names.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { notificationFeed } from '../assistant/notificationFeed.ts';

const PAGE = 50;

type LoggedEvent = Omit<ActivityItem, 'subject_name'> & {
  personId: string;
  subject_id: string | null;
};

/** What members do in the client. */
export const activity: Group = ({ world, clock, stateOf }) => {
  const eventsOf = perRecord<Organisation, LoggedEvent[]>(() => []);

  return [
    route('POST /orgs/:org/activity/ping', (call) => {
      membershipOf(world, call).member.last_seen_at = clock.iso();
    }),

    route('POST /orgs/:org/activity/events', (call) => {
      const { org } = membershipOf(world, call);
      for (const event of call.body.list('events')) {
        if (!isRecord(event)) throw badRequest('events');
        const { kind, occurred_at, subject_id, meta } = event;
        if (typeof kind !== 'string' || typeof occurred_at !== 'string') throw badRequest('events');
        eventsOf(org).push({
          id: randomUUID(),
          personId: call.personId,
          kind,
          occurred_at,
          subject_id: typeof subject_id === 'string' ? subject_id : null,
          meta: isRecord(meta) ? meta : null,
        });
      }
    }),

    route('GET /orgs/:org/members/:user/activity', (call) => {
      const { org } = membershipOf(world, call, 'admin');
      const before = call.query.get('before');
      const older = eventsOf(org)
        .filter(({ personId }) => personId === call.param('user'))
        .sort((a, b) => b.occurred_at.localeCompare(a.occurred_at))
        .filter(({ occurred_at }) => !before || occurred_at < before);
      const items = older.slice(0, Number(call.query.get('limit') ?? PAGE));
      const reports = stateOf(notificationFeed)
        .of(org)
        .map(({ id, texts }) => ({ id, name: say(texts, call.language).title }));
      const subjects = [...org.dashboards, ...reports];
      return {
        items: items.map(({ id, kind, occurred_at, subject_id, meta }) => {
          const subject = subjects.find((one) => one.id === subject_id);
          const subject_name = subject ? inLanguage(subject.name, call.language) : null;
          return { id, kind, occurred_at, subject_name, meta };
        }),
        next_before: items.length < older.length ? items.at(-1)?.occurred_at : null,
      } satisfies Reply<typeof activityApi.ofMember>;
    }),
  ];
};
