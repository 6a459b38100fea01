/*
 * Turns a span of milliseconds into translated countdown text. countdownTip settles the state
 * first and only then asks countdownLabel, which joins the parts from splitCountdown, or says that
 * the run is happening now when there are none.
 */
import { t } from '@/i18n/translate';

const UNIT_SECONDS = [
  ['d', 86_400],
  ['h', 3_600],
  ['m', 60],
  ['s', 1],
] as const;

const UNIT_TEXTS = {
  d: 'agent.asgUnitDays',
  h: 'agent.asgUnitHours',
  m: 'agent.asgUnitMinutes',
  s: 'agent.asgUnitSeconds',
} as const;

export type CountdownPart = { unit: keyof typeof UNIT_TEXTS; n: number };

/** From the largest unit that isn't zero down to seconds; the last `keep` units always appear. Empty when time is up. */
export function splitCountdown(ms: number, keep = 1): CountdownPart[] {
  const parts: CountdownPart[] = [];
  // Rounds up, so 400 ms still counts as one second and the parts run out only when no time is
  // left.
  let rest = Math.ceil(ms / 1000);
  if (rest <= 0) return parts;
  for (const [index, [unit, seconds]] of UNIT_SECONDS.entries()) {
    const n = Math.floor(rest / seconds);
    rest -= n * seconds;
    // Zeros after the first part are kept: 3,600 seconds give 1h 0m 0s. With `keep` at 2, one
    // second gives 0m 1s.
    if (n > 0 || parts.length > 0 || index >= UNIT_SECONDS.length - keep) parts.push({ unit, n });
  }
  return parts;
}

export function countdownLabel(ms: number): string {
  const time = splitCountdown(ms)
    .map(({ unit, n }) => t(UNIT_TEXTS[unit], { n }))
    .join(' ');
  return time ? t('agent.asgCountdown', { time }) : t('agent.asgCountdownNow');
}

export function countdownTip(
  { on, working, end }: { on: boolean; working: boolean; end: number | null },
  now: number,
): string | null {
  // The order matters: being off hides both a run in progress and a known end.
  if (!on) return t('agent.asgPausedLabel');
  if (working) return t('agent.asgCountdownNow');
  return end === null ? null : countdownLabel(end - now);
}
