import { randomUUID } from 'node:crypto';
import { topicOf } from '../../../analyst/question.ts';
import type { Phrase } from '../../../language.ts';
import type { Asked } from '../answers/responders.ts';
import type { StoredAssignment } from '../records.ts';
import { asSentence } from './changes.ts';
import { readSchedule, scheduleText } from './schedule.ts';

const ON_EVENT: Phrase = { ru: 'Сразу, как случится', en: 'As soon as it happens' };

type Subject = { title: Phrase; short_title: Phrase; icon: string; color: string };

const subject = (
  icon: string,
  color: string,
  ru: [string, string],
  en: [string, string],
): Subject => ({
  icon: `3d:${icon}`,
  color,
  title: { ru: ru[0], en: en[0] },
  short_title: { ru: ru[1], en: en[1] },
});

const SUBJECTS = {
  revenue: subject(
    'money_bag',
    'teal',
    ['Выручка и средний чек', 'Выручка'],
    ['Revenue and the average bill', 'Revenue'],
  ),
  bestSellers: subject(
    'trophy',
    'amber',
    ['Что продаётся лучше всего', 'Хиты'],
    ['What sells best', 'Best sellers'],
  ),
  comparePoints: subject(
    'bar_chart',
    'blue',
    ['Сравнение объектов', 'Объекты'],
    ['Locations side by side', 'Locations'],
  ),
  reviews: subject(
    'star',
    'violet',
    ['Новые отзывы гостей', 'Новые отзывы'],
    ['New guest reviews', 'New reviews'],
  ),
  schedule: subject(
    'spiral_calendar',
    'blue',
    ['Главное за период', 'Главное'],
    ['The highlights', 'Highlights'],
  ),
  event: subject(
    'bell',
    'coral',
    ['Сигнал об отклонении', 'Отклонения'],
    ['Deviation alert', 'Deviations'],
  ),
};

const WHAT: Record<StoredAssignment['wake']['kind'], Phrase> = {
  schedule: {
    ru: 'Главные цифры и сравнение с прошлым периодом',
    en: 'The key figures, compared with the period before',
  },
  event: {
    ru: 'Что случилось, где и на какую сумму',
    en: 'What happened, where, and for how much',
  },
};

/** The draft that a request describes: on a schedule if it names one, else woken by events. */
export function draftFor(
  { org, dialog, question, personId }: Asked,
  now: string,
): StoredAssignment {
  const asked = readSchedule(question);
  const wake: StoredAssignment['wake'] =
    Object.keys(asked).length > 0
      ? { kind: 'schedule', text: scheduleText({ every: 'day', hour: 9, minute: 0, ...asked }) }
      : { kind: 'event', text: ON_EVENT };
  // "Send me this…" is about the question before it.
  const topic = dialog.messages
    .map(({ role, text }) => (role === 'user' && typeof text === 'string' ? topicOf(text) : null))
    .findLast(Boolean);
  return {
    ...SUBJECTS[topic ?? wake.kind],
    id: randomUUID(),
    status: 'draft',
    proposedIn: dialog.id,
    wake,
    what: WHAT[wake.kind],
    condition: asSentence(question),
    backtest: wake.kind === 'event' ? { days: 30, would_fire: 8 } : null,
    attachments: [],
    point_ids: org.points.map(({ id }) => id),
    ownerId: personId,
    recipientIds: [personId],
    mutedBy: [],
    runs: [],
    running: false,
    broken_reason: null,
    paused_until: null,
    created_at: now,
    checked_at: null,
    last_run_at: null,
    next_run_at: null,
  };
}
