import type { Assignment, AssignmentRecipient } from '../../../src/api/agent/assignment.ts';
import type { Call } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Service } from '../../service.ts';
import { personOf } from '../../world/access.ts';
import { inLanguage, type Name } from '../../world/names.ts';
import { avatarAddress } from '../../world/people.ts';
import { agentState } from './agentState.ts';
import { unreadCount } from './dialog.ts';
import type { StoredAssignment } from './records.ts';

const ALL_POINTS = { ru: 'Все объекты', en: 'All locations' };

/** An assignment as the caller sees it: their own thread, unread count and mute. */
export function assignmentReply(
  service: Service,
  call: Call,
  stored: StoredAssignment,
): Assignment {
  const { open, threadOf } = service.stateOf(agentState);
  const { org, data } = open(call);
  const { ownerId, recipientIds, mutedBy, what, ...fields } = stored;
  const said = (name: Name) => inLanguage(name, call.language);
  const thread = stored.status === 'draft' ? null : threadOf(data, stored, call.personId);
  const last = thread?.messages.at(-1);
  const release = thread?.messages.findLast(({ releaseTitle }) => releaseTitle);
  const points = org.points.filter(({ id }) => stored.point_ids.includes(id));
  const isPauseOver = stored.paused_until !== null && stored.paused_until <= service.clock.iso();
  if (isPauseOver) Object.assign(stored, { status: 'active', paused_until: null });

  const recipients = org.members
    .filter(({ personId }) => recipientIds.includes(personId))
    .map((member): AssignmentRecipient => {
      const person = personOf(service.world, member);
      return {
        user_id: person.id,
        name: member.name ?? person.name,
        avatar_url: avatarAddress(person),
        role: member.role,
        is_owner: person.id === ownerId,
        is_me: person.id === call.personId,
      };
    });

  return {
    ...fields,
    status: stored.status,
    paused_until: stored.paused_until,
    paused_reason: null,
    title: said(stored.title),
    short_title: stored.short_title && said(stored.short_title),
    broken_reason: stored.broken_reason && said(stored.broken_reason),
    wake: { kind: stored.wake.kind, text: said(stored.wake.text) },
    card: {
      what: said(what),
      when: said(stored.wake.text),
      points:
        points.length === org.points.length
          ? say(ALL_POINTS, call.language)
          : points.map(({ name }) => name).join(', '),
    },
    condition: said(stored.condition),
    last_release: release?.releaseTitle
      ? { at: release.created_at, title: said(release.releaseTitle) }
      : null,
    last_message: last ? { at: last.created_at, preview: said(last.text) } : null,
    dialog_id: thread?.id ?? null,
    unread: thread ? unreadCount(thread) : 0,
    muted: mutedBy.includes(call.personId),
    recipients,
    is_owner: ownerId === call.personId,
    warnings: [],
    backtest: stored.backtest && { ...stored.backtest, examples: [] },
    pending_change: null,
    change_log: [],
    applied_change_ids: [],
  };
}
