/*
 * Turns a member's online flag and last-seen time into a kind and a translated text. presenceOf
 * settles the flag, missing data and very recent times itself, and leaves the wording of anything
 * older to agoText.
 */
import { fmtDayMonthFull, fmtDayMonthShort, fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import type { OrgMember } from '@/session/members';

export type Presence = { kind: 'online' | 'never' | 'unknown' | 'ago'; text: string };

type PresenceFields = Pick<OrgMember, 'online' | 'last_seen_at' | 'activity_known'>;

/** When a member was last in the app; null when the service didn't say. */
export function presenceOf(member: PresenceFields, now = serviceDate()): Presence | null {
  const { online, last_seen_at: lastSeen, activity_known: known } = member;
  if (online) return { kind: 'online', text: t('act.seen.online') };
  // Only two absent fields give null; a last_seen_at of null goes on to 'never' or 'unknown'.
  if (lastSeen === undefined && known === undefined) return null;
  if (!lastSeen) {
    const kind = known ? 'never' : 'unknown';
    return { kind, text: t(`act.seen.${kind}`) };
  }
  const seen = new Date(lastSeen);
  const minutes = Math.round((now.getTime() - seen.getTime()) / 60_000);
  // An unreadable time gives NaN, which fails every comparison below and would otherwise end up in
  // agoText.
  if (Number.isNaN(minutes)) return null;
  // A time in the future gives negative minutes and so counts as online too.
  if (minutes < 5) return { kind: 'online', text: t('act.seen.online') };
  return { kind: 'ago', text: agoText(seen, minutes, now) };
}

function agoText(seen: Date, minutes: number, now: Date): string {
  // Rounds to the nearest five, so 57 becomes 55 and 58 becomes 60.
  if (minutes < 60) return t('act.seen.minAgo', { n: Math.round(minutes / 5) * 5 });
  // Counts calendar days, not spans of 24 hours: at 00:30, a visit 70 minutes ago was yesterday at
  // 23:20.
  const days = calendarDaysAgo(seen, now);
  if (days <= 1)
    return t(days === 1 ? 'act.seen.yesterday' : 'act.seen.today', { time: fmtTime24(seen) });
  if (days < 7) return t('act.seen.daysAgo', { n: days });
  if (days >= 30) return t('act.seen.longAgo');
  return seen.getFullYear() === now.getFullYear()
    ? fmtDayMonthFull(seen.getDate(), seen.getMonth())
    : fmtDayMonthShort(seen.getDate(), seen.getMonth(), seen.getFullYear());
}
