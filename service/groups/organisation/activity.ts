import { randomUUID } from 'node:crypto';
import { isRecord } from '../../http/fields.ts';
import { badRequest } from '../../http/failure.ts';
import { route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { inLanguage, type Name } from '../../world/names.ts';

const PAGE = 50;

/** What members do in the client. */
export const activity: Group = ({ world, clock }) => [
  route('POST /orgs/:org/activity/ping', (call) => {
    membershipOf(world, call).member.last_seen_at = clock.iso();
  }),

  route('POST /orgs/:org/activity/events', (call) => {
    const { org } = membershipOf(world, call);
    for (const event of call.body.list('events')) {
      if (!isRecord(event)) throw badRequest('events');
      const { kind, occurred_at, subject_id, meta } = event;
      if (typeof kind !== 'string' || typeof occurred_at !== 'string') throw badRequest('events');
      org.activity.push({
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
    const older = org.activity
      .filter(({ personId }) => personId === call.param('user'))
      .sort((a, b) => b.occurred_at.localeCompare(a.occurred_at))
      .filter(({ occurred_at }) => !before || occurred_at < before);
    const items = older.slice(0, Number(call.query.get('limit') ?? PAGE));
    const reports = org.notifications.map(
      ({ id, texts: { ru, en } }): { id: string; name: Name } => ({
        id,
        name: { sample: `${ru.title} | ${en.title}` },
      }),
    );
    const subjects = [...org.dashboards, ...reports];
    return {
      items: items.map(({ id, kind, occurred_at, subject_id, meta }) => {
        const subject = subjects.find((one) => one.id === subject_id);
        const subject_name = subject ? inLanguage(subject.name, call.language) : null;
        return { id, kind, occurred_at, subject_name, meta };
      }),
      next_before: items.length < older.length ? items.at(-1)?.occurred_at : null,
    };
  }),
];
