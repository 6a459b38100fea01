/*
 * Turns schedule settings into text, or into keys for it. The delivery texts build on one another:
 * `cadenceText` names the day of weekly and monthly reports and leaves other cadences to
 * `deliveryLabel`, which joins the cadence's label to the time. A cadence outside `CADENCES` gets
 * an empty label rather than an error, so a newer one still shows its time.
 */
import type { ReportOrientation } from '@/api/assistant/reportSchedules';
import type { TextKey } from '@/i18n/dictionary';
import type { LocaleCode } from '@/i18n/locales';
import { plural } from '@/i18n/numbers';
import type { Translate } from '@/i18n/translate';
import { DEFAULT_REPORT, type Automation, type ReportSettings } from './automation';

export const CADENCES = ['daily', 'weekly', 'monthly'] as const;

export const CADENCE_LABELS = {
  daily: 'pulse.everyDay',
  weekly: 'pulse.everyWeek',
  monthly: 'pulse.everyMonth',
} as const satisfies Record<(typeof CADENCES)[number], TextKey>;

/**
 * A daily report has no fixed day and so no hint: a lookup here can give undefined.
 */
export const CADENCE_HINTS: Partial<Record<string, TextKey>> = {
  weekly: 'pulse.weeklyFixedDayHint',
  monthly: 'pulse.monthlyFixedDayHint',
};

export const ORIENTATION_LABELS: Record<ReportOrientation, TextKey> = {
  portrait: 'pulse.vertical',
  landscape: 'pulse.horizontal',
};

/** Some titles are written to run on into their text. */
export const withoutColon = (title: string) => title.replace(/:$/, '');

export function automationTitle(t: Translate, { customTitle, titleKey }: Automation): string {
  // Only a missing custom title falls back to the key; an empty one would be shown as it is.
  return customTitle ?? withoutColon(t(titleKey));
}

/** "Weekly"; empty for a cadence that this build doesn't know. */
export function cadenceLabel(t: Translate, cadence: string): string {
  const known = CADENCES.find((name) => name === cadence);
  return known ? t(CADENCE_LABELS[known]) : '';
}

/** "Weekly · 09:00" */
export function deliveryLabel(t: Translate, { cadence, time }: ReportSettings): string {
  // An empty part drops out along with its separator: an unknown cadence at 07:05 reads "07:05".
  return [cadenceLabel(t, cadence), time].filter(Boolean).join(' · ');
}

/** Like `deliveryLabel`, but names the day. */
export function cadenceText(
  t: Translate,
  { kind, report = DEFAULT_REPORT }: Pick<Automation, 'kind' | 'report'>,
): string {
  if (kind === 'event_notification') return t('pulse.immediatelyAfterEvent');
  const { cadence, time, monthDay } = report;
  if (cadence === 'monthly') return t('pulse.monthlyDayAt', { day: monthDay, time });
  return cadence === 'weekly' ? `${t('pulse.monday')} · ${time}` : deliveryLabel(t, report);
}

const COUNT_KEYS = {
  schedules: ['pulse.scheduleCountOne', 'pulse.scheduleCountFew', 'pulse.scheduleCountMany'],
  recipients: ['pulse.recipientCountOne', 'pulse.recipientCountFew', 'pulse.recipientCountMany'],
} as const;

export function countKey(
  noun: keyof typeof COUNT_KEYS,
  count: number,
  locale: LocaleCode,
): TextKey {
  const keys = COUNT_KEYS[noun];
  // Russian picks among all three forms. English takes the last for every count but 1, so 0 gets
  // it too, and any other locale takes the first whatever the count.
  if (locale === 'ru') return plural<TextKey>(count, keys);
  return locale === 'en' && count !== 1 ? keys[2] : keys[0];
}
