/*
 * Gives dialogs their titles, previews and unread state, and sorts them into groups for a list.
 * The service dialog shows a fixed brand name and ignores its stored title. Grouping goes by the
 * last message, or by the creation time where there is none, and counts calendar days back from
 * `now`.
 */
import type { AgentDialog } from '@/api/agent/dialog';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { isServiceDialog } from '../stores/serviceDialogs';

/** The service dialog's title as it is spoken, and as it is shown. */
export const SERVICE_BRAND_LABEL = 'Pelmora AI';
export const SERVICE_NAME = 'PELMORA AI';

/**
 * The groups come out in this order, whatever the order of the dialogs.
 */
const GROUPS = [
  { key: 'pinned', title: 'agent.groupPinned' },
  { key: 'today', title: 'agent.groupToday' },
  { key: 'yesterday', title: 'agent.groupYesterday' },
  { key: 'week', title: 'agent.groupWeek' },
  { key: 'earlier', title: 'agent.groupEarlier' },
] as const;

export function dialogAt(dialog: AgentDialog): string {
  return dialog.last_message_at ?? dialog.created_at;
}

/**
 * A title that is missing or blank becomes the text for a new dialog.
 */
export function dialogTitle(dialog: AgentDialog): string {
  if (isServiceDialog(dialog)) return SERVICE_BRAND_LABEL;
  return dialog.title?.trim() || t('agent.newDialog');
}

export function unreadPreview(dialog: AgentDialog, text: string): string {
  return isServiceDialog(dialog) ? text : t('agent.rowAnswerReady', { text });
}

/**
 * A dialog without messages is never unread, and one with messages but no read time is. Equal
 * times count as read.
 */
export function isUnreadDialog({ last_message_at, last_read_at }: AgentDialog): boolean {
  if (!last_message_at) return false;
  return !last_read_at || Date.parse(last_read_at) < Date.parse(last_message_at);
}

/** The groups that have dialogs; `title` is a text key. */
export function groupDialogs(dialogs: readonly AgentDialog[], now = serviceDate()) {
  // Each call makes its own `rows`, as `GROUPS` is shared between calls. Dialogs keep their given
  // order within a group.
  const groups = GROUPS.map((group) => ({ ...group, rows: [] as AgentDialog[] }));
  // Each is dated once: with thousands of dialogs the calendar takes longer than all else.
  for (const dialog of dialogs) {
    const key = groupOf(dialog, now);
    groups.find((group) => group.key === key)?.rows.push(dialog);
  }
  return groups.filter(({ rows }) => rows.length > 0);
}

/**
 * A pin outranks the date. Seven days ago is still 'week' and eight is 'earlier'; a time ahead of
 * `now` gives a negative count and falls under 'today'.
 */
function groupOf(dialog: AgentDialog, now: Date): (typeof GROUPS)[number]['key'] {
  if (dialog.pinned) return 'pinned';
  const daysAgo = calendarDaysAgo(new Date(dialogAt(dialog)), now);
  if (daysAgo <= 0) return 'today';
  if (daysAgo === 1) return 'yesterday';
  return daysAgo <= 7 ? 'week' : 'earlier';
}
