/*
 * Turns a reconciliation run into short localized texts: the period, what the run covers and what
 * it found. The scope joins the period with the data set names, while the result uses only the
 * status and the day counts. A text can be null when the run says too little for it.
 */
import type { LastReconciliation, Reconciliation } from '@/api/data/connections';
import { fmtDayMonthShort } from '@/i18n/dates';
import { getLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { dateFromIso } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { insideText } from '../connections/sourceItem';
import { toIsoDate } from '../refresh/refreshPeriod';

const MAX_STREAMS_SHOWN = 3;

/** "Mar 5–9", "Feb 28 – Mar 3"; null unless both ends are real dates. */
export function formatPeriodRange(from: string, to: string, now = serviceDate()): string | null {
  // ISO dates sort as text in the order of time, so ends given in reverse still read from the
  // earlier to the later.
  const [first, last] = [from, to].sort().map(realDate);
  if (!first || !last) return null;
  const sameYear = first.getFullYear() === last.getFullYear();
  const showsYear = !sameYear || last.getFullYear() !== now.getFullYear();
  const short = (date: Date, year = showsYear) =>
    fmtDayMonthShort(date.getDate(), date.getMonth(), year ? date.getFullYear() : undefined);
  if (from === to) return short(first);
  if (!sameYear || first.getMonth() !== last.getMonth()) return `${short(first)} – ${short(last)}`;
  // The shared month is written once: after both days here, but before them in English, where the
  // year has to wait until the end, as in "Mar 5–9, 2023".
  if (getLocale() !== 'en') return `${first.getDate()}–${short(last)}`;
  return `${short(first, false)}–${last.getDate()}${showsYear ? `, ${last.getFullYear()}` : ''}`;
}

/** What a run covers. */
export function reconciliationScope(
  { kind, period: dates, streams: names }: Reconciliation,
  now = serviceDate(),
): string | null {
  // Names are trimmed before the set is built, or ' A' and 'A' would count as two.
  const streams = insideText([...new Set(names.map((name) => name.trim()))], '', MAX_STREAMS_SHOWN);
  if (kind === 'full')
    return t(streams ? 'mng.rec.scopeFull' : 'mng.rec.scopeFullAll', { streams });
  const period = dates && formatPeriodRange(dates.date_from, dates.date_to, now);
  // Without a usable period the data sets are not shown either.
  return period ? t(streams ? 'mng.rec.scope' : 'mng.rec.scopePeriod', { period, streams }) : null;
}

export function reconciliationResult({
  status,
  days_corrected,
  days_checked,
}: LastReconciliation): string | null {
  if (days_corrected && days_corrected > 0) return t('mng.rec.corrected', { n: days_corrected });
  // Zero corrections mean "no discrepancies" only for a run that is 'ok'. A partial one goes on to
  // the number of days checked.
  if (days_corrected === 0 && status === 'ok') return t('mng.rec.noDiff');
  if (!days_checked || days_checked < 0) return null;
  return t('mng.rec.checked', { days: t('mng.rec.daysShort', { n: days_checked }) });
}

/**
 * Writing the date back exposes a day that rolled over: '2024-02-30' returns as '2024-03-01',
 * differs from the input and gives null.
 */
function realDate(iso: string): Date | null {
  const date = dateFromIso(iso);
  // `Date` turns 30 February into March.
  return /^\d{4}-\d\d-\d\d$/.test(iso) && toIsoDate(date) === iso ? date : null;
}
