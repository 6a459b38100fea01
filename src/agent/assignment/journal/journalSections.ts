import type { JournalDay, RunJournal } from '@/api/agent/run';
import { calendarDaysAgo, dateFromIso } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { twoDigits } from '@/lib/calendar/twoDigits';

/** Younger days are shown one by one. */
const RECENT_DAYS = 3;

/** A problem is a skipped or failed run. */
export type JournalFilter = 'all' | 'problems';

export type RunCounts = Omit<JournalDay, 'date'>;

export type JournalSection =
  | { kind: 'day'; key: string; age: number; day: JournalDay }
  | { kind: 'group'; key: string; span: number; days: JournalDay[]; totals: RunCounts };

/** The journal writes days as "2026-03-05", unlike the calendar's day keys. */
export function localDate(date: Date): string {
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-');
}

/** A device clock that lags behind the service still counts the newest day as today. */
export function journalToday({ today, days }: RunJournal, now = serviceDate()): string {
  return (
    today || days.reduce((latest, { date }) => (date > latest ? date : latest), localDate(now))
  );
}

export function daysAgo(day: string, today: string): number {
  return calendarDaysAgo(dateFromIso(day), dateFromIso(today));
}

/** Up to three recent days, newest first, then the last week, the last month and the rest. */
export function journalSections(
  journal: RunJournal,
  filter: JournalFilter,
  now = serviceDate(),
): JournalSection[] {
  const today = journalToday(journal, now);
  const ageOf = ({ date }: JournalDay) => Math.max(0, daysAgo(date, today));
  const shown = journal.days
    .filter((day) => filter === 'all' || problemsOf(day) > 0)
    .sort((a, b) => (a.date < b.date ? 1 : -1));
  const between = (from: number, to: number) =>
    shown.filter((day) => ageOf(day) >= from && ageOf(day) < to);
  const groups = [
    { span: 7, days: between(RECENT_DAYS, 7) },
    { span: 30, days: between(7, 30) },
    { span: Math.max(journal.keep_days, 31), days: between(30, Infinity) },
  ];

  return [
    ...between(0, RECENT_DAYS).map((day) => ({
      kind: 'day' as const,
      key: day.date,
      age: ageOf(day),
      day,
    })),
    ...groups
      .filter(({ days }) => days.length > 0)
      .map(({ span, days }) => ({
        kind: 'group' as const,
        key: `last-${span}`,
        span,
        days,
        // Under "Last 30 days" people read the sum of them all, also of those that are listed above or filtered out.
        totals: totalsOf(journal.days.filter((day) => ageOf(day) < span)),
      })),
  ];
}

function totalsOf(days: JournalDay[]): RunCounts {
  const sum = (count: keyof RunCounts) => days.reduce((total, day) => total + day[count], 0);
  return { total: sum('total'), sent: sum('sent'), skipped: sum('skipped'), failed: sum('failed') };
}

export function problemsOf({ skipped, failed }: RunCounts): number {
  return skipped + failed;
}

export function dayRunCount(day: JournalDay, filter: JournalFilter): number {
  return filter === 'problems' ? problemsOf(day) : day.total;
}

/** Whether some run has no outcome yet. */
export function journalGoing(journal: RunJournal | null): boolean {
  return journal?.days.some((day) => day.total > day.sent + problemsOf(day)) ?? false;
}
