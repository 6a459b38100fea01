/*
 * Turns activity events into what a list can show: a group, a title, an optional subtitle and a
 * dwell time. Title and group come from one table entry per kind, so they can't drift apart, and a
 * kind without an entry gets a general one. Details come from `meta`, whose fields are checked
 * before use, so an unexpected value drops out of the text.
 */
import type { ActivityItem } from '@/api/organisation/activity';
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';

export type ActivityGroup = 'app' | 'dashboards' | 'chat' | 'reports' | 'team';

/**
 * Leaves out `app`: such events, and those of unlisted kinds, appear only under `all`.
 */
export const ACTIVITY_FILTERS = ['all', 'dashboards', 'chat', 'reports', 'team'] as const;

export type ActivityFilter = (typeof ACTIVITY_FILTERS)[number];

type Kind = [group: ActivityGroup, title: TextKey];

const KINDS: ReadonlyMap<string, Kind> = new Map<string, Kind>([
  ['app_open', ['app', 'act.ev.appOpen']],
  ['dashboard_view', ['dashboards', 'act.ev.dashboardView']],
  ['dashboard_edit', ['dashboards', 'act.ev.dashboardEdit']],
  ['dashboard_rollback', ['dashboards', 'act.ev.dashboardRollback']],
  ['dashboard_created', ['dashboards', 'act.ev.dashboardCreated']],
  ['ai_question', ['chat', 'act.ev.aiQuestion']],
  ['report_view', ['reports', 'act.ev.reportView']],
  ['schedule_created', ['reports', 'act.ev.scheduleCreated']],
  ['invite_created', ['team', 'act.ev.inviteCreated']],
  ['invite_accepted', ['team', 'act.ev.inviteAccepted']],
]);

const OTHER_KIND: Kind = ['app', 'act.ev.other'];
const PERIODS = ['day', 'week', 'month', 'custom'] as const;

export function activityGroup(kind: string): ActivityGroup {
  return (KINDS.get(kind) ?? OTHER_KIND)[0];
}

export function filterActivity(items: readonly ActivityItem[], filter: ActivityFilter) {
  return items.filter(({ kind }) => filter === 'all' || activityGroup(kind) === filter);
}

/** How long a dashboard was looked at; 0 for every other event. */
export function viewSeconds({ kind, meta }: ActivityItem): number {
  // Missing, non-numeric, negative and NaN values all end as 0, since NaN > 0 is false.
  const seconds = meta?.seconds;
  return kind === 'dashboard_view' && typeof seconds === 'number' && seconds > 0
    ? Math.round(seconds)
    : 0;
}

/** "45 s", "1 min 15 s", "12 min", "1 h 30 min". */
export function formatDwell(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  // Seconds count only below ten minutes: 75 gives 1 min 15 s, but 754 gives 12 min and drops the
  // 34. Zero parts vanish, so 3600 gives just the hour and 0 an empty string.
  const parts = [
    ['hour', Math.floor(minutes / 60)],
    ['min', minutes % 60],
    ['sec', minutes < 10 ? seconds % 60 : 0],
  ] as const;
  return parts.flatMap(([unit, n]) => (n > 0 ? t(`act.dur.${unit}`, { n }) : [])).join(' ');
}

export function eventTitle({ kind, subject_name }: ActivityItem): string {
  // `||` rather than `??`, so that an empty name gets the substitute too.
  return t((KINDS.get(kind) ?? OTHER_KIND)[1], { name: subject_name || t('act.ev.noName') });
}

export function eventSubtitle(item: ActivityItem): string | null {
  const { kind, subject_name: name, meta } = item;
  if (kind === 'ai_question' && name) return t('act.sub.topic', { name });
  if (kind === 'invite_created' && name) return t('act.sub.inviteFor', { name });
  if (kind === 'dashboard_edit' && (meta?.source === 'ai' || meta?.source === 'manual')) {
    return t(`act.sub.${meta.source}`);
  }
  if (kind !== 'dashboard_view') return null;
  const period = PERIODS.find((known) => known === meta?.period);
  const parts = [period && t(`act.period.${period}`), formatDwell(viewSeconds(item))];
  // An unknown period and an empty dwell text are both dropped; with neither left, the empty
  // string becomes null.
  return parts.filter(Boolean).join(' · ') || null;
}

export function questionMessageId({ kind, meta }: ActivityItem): string | null {
  return (
    (kind === 'ai_question' && typeof meta?.message_id === 'string' && meta.message_id) || null
  );
}
