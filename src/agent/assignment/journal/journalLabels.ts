/*
 * Builds the journal's wording: titles for days and groups, count summaries and the parts of a
 * run's line. The functions translate at the moment they are called, so components wrap them in
 * useLocalized. summaryParts is the source for both the colored summary and the spoken one, which
 * summaryText joins from the same pieces.
 */
import type { AssignmentRun } from '@/api/agent/run';
import { fmtDateFull, fmtTime24, weekdayFull } from '@/i18n/dates';
import { fmtNumber } from '@/i18n/numbers';
import { t } from '@/i18n/translate';
import { dateFromIso } from '@/lib/calendar/dayKey';
import type { RunCounts } from './journalSections';

const PARTS = [
  { key: 'sent', tone: 'ok', text: 'agent.jrSent' },
  { key: 'skipped', tone: 'warn', text: 'agent.jrSkipped' },
  { key: 'failed', tone: 'bad', text: 'agent.jrFailed' },
] as const;

export function recentDayTitle(age: number): string {
  // An age below zero also reads as today.
  if (age <= 0) return t('common.today');
  return t(age === 1 ? 'common.yesterday' : 'agent.jrDayBefore');
}

export function groupTitle(span: number): string {
  return t('agent.jrLastDays', { n: span });
}

/** "Thursday, March 5" */
export function dayTitle(day: string, today: string): string {
  const date = dateFromIso(day);
  return `${weekdayFull(date)}, ${fmtDateFull(date, dateFromIso(today))}`;
}

/** Each count's text, cut around its number so that the number can be coloured. */
export function summaryParts(counts: RunCounts) {
  // The sent count stays even at 0, so a summary has at least one part; the other two appear from
  // 1 upwards.
  return PARTS.filter(({ key }) => key === 'sent' || counts[key] > 0).map(({ key, tone, text }) => {
    const n = counts[key];
    // A text "3 sent" splits into "" and " sent", with the number set between them. A translation
    // that does not contain the digits gives one piece and an empty `number`. Should the digits
    // occur twice, the later ones are joined back into `after`.
    const [before = '', ...rest] = t(text, { n }).split(String(n));
    return {
      key,
      tone,
      before,
      number: rest.length > 0 ? fmtNumber(n) : '',
      after: rest.join(String(n)),
    };
  });
}

export function summaryText(counts: RunCounts): string {
  return summaryParts(counts)
    .map(({ before, number, after }) => before + number + after)
    .join(' · ');
}

type RunRow = {
  time: string;
  kind: 'sent' | 'skipped' | 'failed' | 'going';
  mark: string | null;
  text: string;
};

export function runRow({ status, created_at, title, reason }: AssignmentRun): RunRow {
  const time = fmtTime24(created_at);
  // `||` lets a title of nothing but spaces fall back to the standard text, since trimming makes
  // it empty and not null.
  if (status === 'sent')
    return { time, kind: status, mark: null, text: title?.trim() || t('agent.asgRunSent') };
  // Any other status, including one this code does not know, is shown as still going.
  if (status !== 'skipped' && status !== 'failed')
    return { time, kind: 'going', mark: null, text: t('agent.asgRunGoing') };
  const mark = t(status === 'failed' ? 'agent.jrError' : 'agent.asgRunSkipped');
  return { time, kind: status, mark, text: reason?.trim() ?? '' };
}
