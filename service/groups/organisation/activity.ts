import type { ActivityPage, MemberQuestion } from '../../../src/api/organisation/activity.ts';
import { badRequest, notFound } from '../../http/failure.ts';
import { isRecord } from '../../http/fields.ts';
import { route, type Call } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { inLanguage } from '../../world/names.ts';
import { notificationFeed } from '../assistant/notificationFeed.ts';
import { chatRecords } from '../chat/chatRecords.ts';
import { activityLog } from './activityLog.ts';

const PAGE = 50;

/** What members do in the client. */
export const activity: Group = ({ world, clock, stateOf }) => {
  const log = stateOf(activityLog);

  /** The member that a director's request is about, with their questions to the AI. */
  function subjectOf(call: Call) {
    const { org } = membershipOf(world, call, 'admin');
    const member = org.members.find(({ personId }) => personId === call.param('user'));
    if (!member) throw notFound('MEMBER_NOT_FOUND');
    const conversations = stateOf(chatRecords).of({
      org,
      member,
      language: call.language,
      now: clock.ms(),
    });
    const questions = conversations.flatMap(({ title, messages }) =>
      messages.flatMap((message, index) =>
        message.role === 'user' ? [{ title, message, answer: messages[index + 1] }] : [],
      ),
    );
    return { org, member, questions };
  }

  return [
    route('POST /orgs/:org/activity/ping', (call) => {
      membershipOf(world, call).member.last_seen_at = clock.iso();
    }),

    route('POST /orgs/:org/activity/events', (call) => {
      const { member } = membershipOf(world, call);
      for (const event of call.body.list('events')) {
        if (!isRecord(event)) throw badRequest('events');
        const { kind, occurred_at, subject_id, meta } = event;
        if (typeof kind !== 'string' || typeof occurred_at !== 'string') throw badRequest('events');
        log.add(member, {
          kind,
          occurred_at,
          subject_id: typeof subject_id === 'string' ? subject_id : null,
          meta: isRecord(meta) ? meta : null,
        });
      }
    }),

    route('GET /orgs/:org/members/:user/activity', (call) => {
      const { org, member, questions } = subjectOf(call);
      const reports = stateOf(notificationFeed)
        .of(org)
        .map(({ id, texts }) => ({ id, name: say(texts, call.language).title }));
      const subjects = [...org.dashboards, ...reports];
      const logged = log.of(member).map(({ subject_id, subject_name = null, ...event }) => {
        const subject = subjects.find(({ id }) => id === subject_id);
        return {
          ...event,
          subject_name: subject ? inLanguage(subject.name, call.language) : subject_name,
        };
      });
      const asked = questions.map(({ title, message: { id, created_at } }) => ({
        id,
        kind: 'ai_question',
        occurred_at: created_at,
        subject_name: title,
        meta: { message_id: id },
      }));
      const before = call.query.get('before');
      const older = [...logged, ...asked]
        .filter(({ occurred_at }) => !before || occurred_at < before)
        .sort((a, b) => b.occurred_at.localeCompare(a.occurred_at));
      const items = older.slice(0, Number(call.query.get('limit') ?? PAGE));
      return {
        items,
        next_before: older[items.length] ? (items.at(-1)?.occurred_at ?? null) : null,
      } satisfies ActivityPage;
    }),

    route('GET /orgs/:org/members/:user/activity/questions/:message', (call) => {
      const found = subjectOf(call).questions.find(
        ({ message }) => message.id === call.param('message'),
      );
      if (!found) throw notFound('CHAT_MESSAGE_NOT_FOUND');
      const { title, message, answer } = found;
      return {
        asked_at: message.created_at,
        conversation_title: title,
        question: message.text,
        answer: answer?.role === 'assistant' ? answer.text : null,
      } satisfies MemberQuestion;
    }),
  ];
};
