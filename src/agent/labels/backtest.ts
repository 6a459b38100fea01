/*
 * Words how often an assignment would have fired over a number of past days, as a rate, as a plain
 * count or as a comparison of two counts. It also formats single examples.
 */
import type { AssignmentBacktest, BacktestExample } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { whenLabel } from './timeLabels';

type Counts = Pick<AssignmentBacktest, 'days' | 'would_fire'>;

const daysText = (n: number) => t('agent.asgDays', { n });

/** "About 2 times a week" */
export function backtestRate({ days, would_fire }: Counts): string {
  // At least one day, which keeps the division below from dividing by zero.
  const period = Math.max(1, days);
  if (would_fire <= 0) return t('agent.btNever', { days: daysText(period) });
  const perDay = would_fire / period;
  // The floor of 1 keeps a rare trigger from reading as zero: 1 in 90 days is 0.33 a month, shown
  // as 1.
  const times = (inDays: number) => ({ n: Math.max(1, Math.round(perDay * inDays)) });
  if (perDay >= 1.5) return t('agent.btPerDay', times(1));
  if (perDay >= 0.7) return t('agent.btOncePerDay');
  // For example, 10 triggers in 30 days are 0.33 a day, and times 7 that rounds to 2 a week.
  return perDay >= 1 / 7 ? t('agent.btPerWeek', times(7)) : t('agent.btPerMonth', times(30));
}

export function backtestText({ days, would_fire }: Counts): string {
  const key = would_fire > 0 ? 'agent.asgBacktest' : 'agent.asgBacktestNone';
  return t(key, { days: daysText(days), n: would_fire });
}

/** Compares with the old backtest where both cover the same days. */
export function backtestDeltaText(old?: Counts | null, next?: Counts | null): string | null {
  if (!next) return null;
  // Without an old backtest `old?.days` is undefined and cannot match, so past this line `old` is
  // known to exist.
  if (old?.days !== next.days || old.would_fire === next.would_fire) return backtestText(next);
  const params = { days: daysText(next.days), n: next.would_fire, old: old.would_fire };
  return t('agent.asgBacktestVs', params);
}

export function exampleText(example: BacktestExample, now = serviceDate()): string {
  if (typeof example === 'string') return example.trim();
  const text = example.text?.trim() || example.title?.trim();
  // An empty part is dropped together with its separator.
  return [whenLabel(example.at ?? null, now), text].filter(Boolean).join(' · ');
}
