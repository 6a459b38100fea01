import type { Phrase } from '../../../language.ts';
import type { StoredAssignment } from '../records.ts';

export type Schedule = { every: 'day' | 'week' | 'month'; hour: number; minute: number };

const PERIODS: [Schedule['every'], RegExp][] = [
  ['month', /\b1st\b|every month|1-го|каждый месяц|ай сайын|har oy|her ay/i],
  [
    'week',
    /monday|every week|less often|понедельник|каждую неделю|реже|дүйсенбі|дүйшөмбү|dushanba|pazartesi/i,
  ],
  [
    'day',
    /every (day|morning|evening)|daily|кажд(ый день|ое утро|ый вечер)|күн сайын|таң сайын|har (kuni|tong)|her (gün|sabah)/i,
  ],
];

/** The parts of a schedule that a text names. */
export function readSchedule(text: string): Partial<Schedule> {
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

export const timeText = ({ hour, minute }: Schedule) =>
  `${hour}:${String(minute).padStart(2, '0')}`;

export function scheduleText(schedule: Schedule): Phrase {
  const time = timeText(schedule);
  return {
    day: { ru: `Каждый день в ${time}`, en: `Every day at ${time}` },
    week: { ru: `По понедельникам в ${time}`, en: `Mondays at ${time}` },
    month: { ru: `1-го числа в ${time}`, en: `On the 1st at ${time}` },
  }[schedule.every];
}

export function isRunDay({ every }: Schedule, date: Date): boolean {
  return every === 'day' || (every === 'week' ? date.getDay() : date.getDate()) === 1;
}

/** Null for an assignment that wakes on events. */
export function nextRunAt(wake: StoredAssignment['wake'], now: number): string | null {
  if (wake.kind === 'event') return null;
  const schedule = scheduleOf(wake);
  const date = new Date(now);
  date.setHours(schedule.hour, schedule.minute, 0, 0);
  while (date.getTime() <= now || !isRunDay(schedule, date)) date.setDate(date.getDate() + 1);
  return date.toISOString();
}
