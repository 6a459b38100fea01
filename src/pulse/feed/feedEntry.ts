/*
 * Turns feed items into display rows and sorts those rows into dated sections. `feedEntries` gives
 * each item it can place a kind, a day group and a time label, and drops the others;
 * `feedSections` then gathers rows by group and passes the non-empty sections to `inBlocks`. Group
 * and label are worked out against the same `now`, so they agree within one call. The remaining
 * functions derive what a row shows beside its text, and the identifier it shares with the report
 * opened from it.
 */
import type { ImageSourcePropType } from 'react-native';
import { fmtDayMonthShort } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { serviceDate } from '@/lib/calendar/serviceClock';
import type { ScheduleAvatarRecord } from '@/looks/avatars/ScheduleAvatar';
import type { FeedItem } from '@/session/feedItem';
import { inBlocks } from '@/ui/lists/rowBlocks';

type DayGroup = 'today' | 'week' | 'earlier';

/** A row of the feed. */
export type PulseFeedEntry = {
  id: string;
  kind: 'report' | 'signal' | 'trigger';
  group: DayGroup | 'new';
  unread: boolean;
  title: string;
  body: string;
  time: string;
  /** Absent in the offline demo, whose entries have the fields below instead. */
  notification?: FeedItem;
  picture?: ImageSourcePropType;
  triggerIcon?: string;
  triggerColor?: string;
};

export type TriggerStyle = { icon: string; color: string };

export const NEUTRAL_TRIGGER: TriggerStyle = { icon: 'trigger', color: 'neutral' };

/**
 * A kind that isn't a key here gets no row, because `feedEntries` skips items whose lookup fails.
 * Two keys lead to 'report'.
 */
const ENTRY_KINDS = new Map<string, PulseFeedEntry['kind']>([
  ['ai_report', 'report'],
  ['ai_reports', 'report'],
  ['trigger', 'trigger'],
  ['source_health', 'signal'],
  ['widget_done', 'signal'],
  ['new_member', 'signal'],
  ['news', 'signal'],
]);

/** By local calendar days; null for an unreadable time, and for tomorrow or later. */
export function pulseFeedGroupForDate(created: string, now = serviceDate()): DayGroup | null {
  const time = Date.parse(created);
  // Counts in calendar days, not in steps of 24 hours, so a clock change doesn't move the limit.
  // `Date` carries days below 1 into the month before: on 3 March 2025, `midnight(-6)` is 25
  // February.
  const midnight = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).getTime();
  if (Number.isNaN(time) || time >= midnight(1)) return null;
  if (time >= midnight(0)) return 'today';
  return time >= midnight(-6) ? 'week' : 'earlier';
}

export function pulseFeedTimestampLabel(
  created: string,
  clock: string,
  now = serviceDate(),
): string {
  // An unreadable or future time has no group and is treated like today, so it shows the bare
  // clock and no invalid date reaches the formatter.
  if ((pulseFeedGroupForDate(created, now) ?? 'today') === 'today') return clock;
  const date = new Date(created);
  // Depends on the calendar year, not on age: on 2 January an entry from 30 December shows its
  // year, though it is still in the 'week' group.
  const year = date.getFullYear() === now.getFullYear() ? undefined : date.getFullYear();
  return `${fmtDayMonthShort(date.getDate(), date.getMonth(), year)} · ${clock}`;
}

export function feedEntries(
  items: readonly FeedItem[] | null,
  now = serviceDate(),
): PulseFeedEntry[] {
  return (items ?? []).flatMap((item) => {
    const kind = ENTRY_KINDS.get(item.kind);
    const group = pulseFeedGroupForDate(item.createdAt, now);
    if (!kind || !group) return [];
    const time = pulseFeedTimestampLabel(item.createdAt, item.time, now);
    return {
      id: item.id,
      kind,
      group,
      unread: !item.isRead,
      title: item.title,
      body: item.preparation ? preparationText(item.preparation) : item.snippet,
      time,
      notification: item,
    };
  });
}

function preparationText({ status }: NonNullable<FeedItem['preparation']>): string {
  return t(status === 'unavailable' ? 'notif.preparationUnavailable' : 'notif.preparationTitle');
}

const SECTIONS = [
  { key: 'today', label: 'common.today', groups: ['new', 'today'] },
  { key: 'week', label: 'pulse.lastSevenDays', groups: ['week'] },
  { key: 'earlier', label: 'pulse.earlier', groups: ['earlier'] },
] as const;

/** The sections that hold an entry, each cut into blocks. */
export function feedSections(entries: readonly PulseFeedEntry[]) {
  const sections = SECTIONS.map(({ key, label, groups }) => {
    // Entries marked 'new' join those of today. Rows keep the order in which they came in.
    const rows = entries.filter((entry) => groups.some((group) => group === entry.group));
    return { key, label, rows };
  });
  return inBlocks<PulseFeedEntry, (typeof sections)[number]>(
    sections.filter(({ rows }) => rows.length > 0),
  );
}

/** The avatar that covers a report or a signal; null for a signal that shows a picture instead. */
export function coverAvatar({ kind, notification }: PulseFeedEntry): ScheduleAvatarRecord | null {
  const avatar = notification?.avatar;
  // A report gets at least an empty record, so it is covered even without an avatar. Any other
  // kind needs a colour plus an icon, a text or an image; a colour alone gives null.
  if (kind === 'report') return avatar ?? {};
  return avatar?.color && (avatar.icon || avatar.text || avatar.image_base64) ? avatar : null;
}

/**
 * An override replaces the whole style. Without one, icon and colour fall back separately, so an
 * entry with only an icon keeps it and takes the neutral colour.
 */
export function triggerStyleOf(entry: PulseFeedEntry, override?: TriggerStyle): TriggerStyle {
  return (
    override ?? {
      icon: entry.triggerIcon ?? NEUTRAL_TRIGGER.icon,
      color: entry.triggerColor ?? NEUTRAL_TRIGGER.color,
    }
  );
}

/** Pairs a row with the report that zooms out of it. */
export const zoomSourceOf = ({ id }: { id: string }) => `report-notification:${id}`;
