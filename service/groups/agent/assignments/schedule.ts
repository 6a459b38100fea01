/*
 * Converts between free text and schedules, and works out when a schedule runs. The same reader
 * serves members' requests and the stored wake text, since a schedule is kept only as a phrase and
 * is parsed again from its English version. Run times are found by stepping day by day in the
 * local time zone of the process.
 */
import type { Phrase } from '../../../language.ts';
import type { StoredAssignment } from '../records.ts';

export type Schedule = { every: 'day' | 'week' | 'month'; hour: number; minute: number };

/**
 * The first match wins, so a text that names both the 1st and Monday is monthly. “Less often”
 * counts as weekly.
 */
const PERIODS: [Schedule['every'], RegExp][] = [
  [
    'month',
    /\b1st\b|every month|1-го|каждый месяц|ай сайын|ай[дн]ы[ңн] 1|har oy|oyning 1|her ay|ayın 1/i,
  ],
  [
    'week',
    /monday|every week|less often|понедельник|каждую неделю|реже|сирегірек|сейрегирээк|kamroq|seyrek|дүйсенбі|дүйшөмбү|dushanba|pazartesi/i,
  ],
  [
    'day',
    /every (day|morning|evening)|daily|кажд(ый день|ое утро|ый вечер)|күн сайын|күнде|таң сайын|har (kuni|tong)|her (gün|sabah)/i,
  ],
];

/** The parts of a schedule that a text names. */
export function readSchedule(text: string): Partial<Schedule> {
  // Parts that the text does not name are left out, not set to undefined, because callers spread
  // the result over defaults or an older schedule. “Move it to 10:30” changes only hour and
  // minute. “25:00” is not a time and gives nothing.
  const every = PERIODS.find(([, pattern]) => pattern.test(text))?.[0];
  const time = /\b([01]?\d|2[0-3]):([0-5]\d)\b/.exec(text);
  return {
    ...(every && { every }),
    ...(time && { hour: Number(time[1]), minute: Number(time[2]) }),
  };
}

/** A schedule is stored only as its text. */
export function scheduleOf({ text }: StoredAssignment['wake']): Schedule {
  return { every: 'day', hour: 9, minute: 0, ...readSchedule(text.en) };
}

/**
 * The hour is not padded but the minute is: 9 and 5 give “9:05”.
 */
export const timeText = ({ hour, minute }: Schedule) =>
  `${hour}:${String(minute).padStart(2, '0')}`;

/**
 * The English texts have to stay readable for readSchedule. If “Mondays at 9:00” lost its
 * “Monday”, scheduleOf would take it for a daily schedule.
 */
export function scheduleText(schedule: Schedule): Phrase {
  const time = timeText(schedule);
  return {
    day: {
      ru: `Каждый день в ${time}`,
      kk: `Күн сайын сағат ${time}`,
      ky: `Күн сайын саат ${time}`,
      uz: `Har kuni ${time} da`,
      en: `Every day at ${time}`,
      tr: `Her gün saat ${time}`,
    },
    week: {
      ru: `По понедельникам в ${time}`,
      kk: `Әр дүйсенбіде сағат ${time}`,
      ky: `Ар дүйшөмбүдө саат ${time}`,
      uz: `Har dushanba ${time} da`,
      en: `Mondays at ${time}`,
      tr: `Her pazartesi saat ${time}`,
    },
    month: {
      ru: `1-го числа в ${time}`,
      kk: `Айдың 1-і күні сағат ${time}`,
      ky: `Айдын 1инде саат ${time}`,
      uz: `Oyning 1-kuni ${time} da`,
      en: `On the 1st at ${time}`,
      tr: `Ayın 1’inde saat ${time}`,
    },
  }[schedule.every];
}

/**
 * The final comparison serves both cases: weekday 1 is Monday, and date 1 is the first of the
 * month.
 */
export function isRunDay({ every }: Schedule, date: Date): boolean {
  return every === 'day' || (every === 'week' ? date.getDay() : date.getDate()) === 1;
}

/** The latest time until `now` at which a schedule has run. */
export function lastRunAt(schedule: Schedule, now: number): string {
  const date = new Date(now);
  date.setHours(schedule.hour, schedule.minute, 0, 0);
  // Steps with setDate and not by 24 hours, so the local hour holds when the clocks change. For
  // 9:00 daily, a `now` of Tuesday 8:00 gives Monday 9:00.
  while (date.getTime() > now || !isRunDay(schedule, date)) date.setDate(date.getDate() - 1);
  return date.toISOString();
}

/** Null for an assignment that wakes on events. */
export function nextRunAt(wake: StoredAssignment['wake'], now: number): string | null {
  if (wake.kind === 'event') return null;
  const schedule = scheduleOf(wake);
  const date = new Date(now);
  date.setHours(schedule.hour, schedule.minute, 0, 0);
  // Strictly after `now`: at exactly 9:00 a daily schedule gives tomorrow. catchUp relies on this,
  // or the run it is starting would be due again at once.
  while (date.getTime() <= now || !isRunDay(schedule, date)) date.setDate(date.getDate() + 1);
  return date.toISOString();
}
