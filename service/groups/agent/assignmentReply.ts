/*
 * Builds the caller's view of an assignment from the stored record, the organisation and the
 * caller's own thread. Runs are caught up first; then names are put into the caller's language and
 * the terms are rendered by one helper for the current, pending and logged versions. Unread count,
 * mute and last messages belong to the caller, so two recipients get different replies for the
 * same record.
 */
import type { Assignment, AssignmentRecipient } from '../../../src/api/agent/assignment.ts';
import type { Call } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Service } from '../../service.ts';
import { personOf } from '../../world/access.ts';
import { inLanguage, type Name } from '../../world/names.ts';
import { avatarAddress } from '../../world/people.ts';
import type { Member } from '../../world/records.ts';
import { agentState } from './agentState.ts';
import { assignmentRuns } from './assignments/runs.ts';
import { unreadCount } from './dialog.ts';
import type { StoredAssignment, Terms } from './records.ts';

const ALL_POINTS = {
  ru: 'Все объекты',
  kk: 'Барлық нүктелер',
  ky: 'Бардык объекттер',
  uz: 'Barcha nuqtalar',
  en: 'All locations',
  tr: 'Tüm lokasyonlar',
};

/** An assignment as the caller sees it: their own thread, unread count and mute. */
export function assignmentReply(
  service: Service,
  call: Call,
  stored: StoredAssignment,
): Assignment {
  const { open, threadOf } = service.stateOf(agentState);
  const { org, data } = open(call);
  // Has to come before the fields are taken out below, since those are read as they stand at that
  // moment.
  service.stateOf(assignmentRuns).catchUp(org, stored);
  // Whatever isn't named here reaches the client through `...fields`. The names with an underscore
  // are taken out just to hold them back, so a new stored field meant to stay private must be
  // added to them.
  const {
    ownerId,
    recipientIds,
    mutedBy,
    what,
    pending,
    log = [],
    runs: _runs,
    about: _about,
    proposedIn: _proposedIn,
    ...fields
  } = stored;
  const said = (name: Name) => inLanguage(name, call.language);
  // A draft has no thread, which leaves the dialog id and last message null and the unread count
  // at 0.
  const thread = stored.status === 'draft' ? null : threadOf(data, stored, call.personId);
  const last = thread?.messages.at(-1);
  const release = thread?.messages.findLast(({ releaseTitle }) => releaseTitle);
  const points = org.points.filter(({ id }) => stored.point_ids.includes(id));
  // `points` is a subset of the organisation's points, so equal lengths mean that all are chosen.
  // Ids that match no point have already dropped out.
  const where =
    points.length === org.points.length
      ? say(ALL_POINTS, call.language)
      : points.map(({ name }) => name).join(', ');
  // `what` comes from the assignment and not from the terms, so older and proposed versions show
  // the current one.
  const version = ({ wake, condition, backtest }: Terms) => ({
    wake: { kind: wake.kind, text: said(wake.text) },
    card: { what: said(what), when: said(wake.text), points: where },
    condition: said(condition),
    backtest: backtest && { ...backtest, by_day: firingsByDay(backtest), examples: [] },
  });

  const recipients = org.members
    .filter(({ personId }) => recipientIds.includes(personId))
    .map((member): AssignmentRecipient => ({
      ...teammateOf(service, member),
      is_owner: member.personId === ownerId,
      is_me: member.personId === call.personId,
    }));

  // The order counts: the translated values and `version(stored)` must follow `...fields` to
  // replace the raw ones of the same name.
  return {
    ...fields,
    paused_reason: null,
    title: said(stored.title),
    short_title: stored.short_title && said(stored.short_title),
    broken_reason: stored.broken_reason && said(stored.broken_reason),
    ...version(stored),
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
    pending_change: pending
      ? {
          ...version(pending.after),
          id: pending.id,
          summary: pending.summary,
          merged_ids: pending.merged_ids,
          warnings: [],
          card_at: { change_id: pending.id, dialog_id: pending.dialogId },
        }
      : null,
    change_log: log.map(({ dialogId: _dialogId, before, after, ...entry }) => ({
      ...entry,
      before: version(before),
      after: version(after),
    })),
    applied_change_ids: log.filter(({ outcome }) => outcome === 'applied').map(({ id }) => id),
  };
}

export function teammateOf({ world }: Service, member: Member) {
  const person = personOf(world, member);
  return {
    user_id: person.id,
    name: member.name ?? person.name,
    avatar_url: avatarAddress(person),
    role: member.role,
  };
}

/** Spreads the firings unevenly over the days, the same way every time. */
function firingsByDay({ days, would_fire }: NonNullable<Terms['backtest']>): number[] {
  // For 3 firings in 7 days, n = 0, 1, 2 gives 2, 13 % 7 = 6 and 38 % 7 = 3, so the result is [0,
  // 0, 1, 1, 0, 0, 1]. Firings may share a day, and the counts add up to `would_fire`.
  const firingDays = Array.from({ length: would_fire }, (_, n) => (n * n * 7 + n * 4 + 2) % days);
  return Array.from({ length: days }, (_, day) => firingDays.filter((one) => one === day).length);
}
