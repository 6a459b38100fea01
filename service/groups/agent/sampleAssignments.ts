/*
 * Builds six sample assignments whose times are all reckoned from the given clock, so they look
 * current whenever they are made. Two helpers work out the coming run times; the samples then
 * state what sets them apart, and the final map fills in the rest. Nothing is kept between calls:
 * each call returns new objects. The ids and last run times have counterparts in the releases from
 * which sampleThreads builds the recipients' threads.
 */
import type { Clock } from '../../world/clock.ts';
import type { StoredAssignment } from './records.ts';

/**
 * A sample must name these five fields; whatever else it leaves out comes from the defaults in the
 * map at the end.
 */
type Sample = Pick<StoredAssignment, 'id' | 'title' | 'wake' | 'what' | 'condition'> &
  Partial<StoredAssignment>;

/** The restaurant group's assignments, one in each state. Aigerim receives all, and owns all but the stock. */
export function sampleAssignments(clock: Clock): StoredAssignment[] {
  /** The first such full hour that lies at least `days` ahead. */
  function next(hour: number, days = 0) {
    // Moves the present moment ahead by whole days of 86,400,000 ms; the result is the earliest
    // time allowed.
    const date = new Date(clock.ms() + days * 86_400_000);
    const from = date.getTime();
    // Sets the hour in the time zone of the process, while the returned string is in UTC.
    date.setHours(hour, 0, 0, 0);
    // An hour that has passed, or is exactly now, moves on by a day. At 10:00, next(9) is tomorrow
    // at 9:00; at 8:00 it is today at 9:00. On a Monday at 10:00, next(9, 2) starts from Wednesday
    // at 10:00, finds 9:00 already gone and gives Thursday at 9:00.
    return new Date(date.getTime() + (date.getTime() > from ? 0 : 86_400_000)).toISOString();
  }
  // Days until Sunday, which getDay numbers 0. On a Wednesday this is (7 - 3) % 7 = 4, and one
  // more day leads to Monday. On a Sunday it is 0, so Monday is tomorrow. On a Monday it is 6,
  // which gives the Monday a week later, even before 9:00.
  const untilSunday = (7 - new Date(clock.ms()).getDay()) % 7;
  const monday = new Date(clock.ms() + (untilSunday + 1) * 86_400_000);
  // Matches the schedule that the weekly sample states in words.
  monday.setHours(9, 0, 0, 0);

  // Keep each last_run_at equal to the age of the newest release under the same id in RELEASES: 3
  // hours for "morning", 0.7 for "voids". "stock" has neither a last run nor releases. In "plan",
  // the pause ends between two and three days ahead and the next run lies between three and four,
  // so the run can't fall within the pause. A sample that names its own ownerId must list that
  // person in recipientIds too, as "stock" does.
  const samples: Sample[] = [
    {
      id: 'morning',
      title: { ru: 'Утренняя сводка по сети', en: 'Morning summary of all restaurants' },
      short_title: { ru: 'Утренняя сводка', en: 'Morning summary' },
      icon: '3d:sunrise',
      color: 'amber',
      wake: { kind: 'schedule', text: { ru: 'Каждый день в 9:00', en: 'Every day at 9:00' } },
      what: {
        ru: 'Выручку, чеки и гостей за вчера и главное отклонение',
        en: 'Yesterday’s revenue, bills and guests, and the largest deviation',
      },
      condition: {
        ru: 'Каждое утро собери итоги вчерашнего дня по всем ресторанам: выручку, средний чек и число гостей.\n\nСравни с тем же днём прошлой недели и назови ресторан, который отклонился сильнее всех.',
        en: 'Every morning, sum up yesterday for all restaurants: revenue, the average bill and the number of guests.\n\nCompare with the same day of last week and name the restaurant that deviates most.',
      },
      attachments: ['widgets'],
      recipientIds: ['aigerim', 'daniyar', 'marina'],
      last_run_at: clock.ago({ hours: 3 }),
      next_run_at: next(9),
    },
    {
      id: 'voids',
      title: { ru: 'Удаления заказов после пречека', en: 'Orders deleted after printing' },
      short_title: { ru: 'Касса', en: 'Register' },
      icon: '3d:police_car_light',
      color: 'coral',
      wake: { kind: 'event', text: { ru: 'Сразу, как случится', en: 'As soon as it happens' } },
      what: {
        ru: 'Кто удалил заказ, на какую сумму и в каком ресторане',
        en: 'Who deleted the order, for how much and where',
      },
      condition: {
        ru: 'Сообщи сразу, если кассир удалил заказ после печати пречека.\n\nЗаказы дешевле 3 000 ₸ пропускай.',
        en: 'Tell me right away if a cashier deletes an order after the bill was printed.\n\nSkip orders under 3,000 ₸.',
      },
      backtest: { days: 30, would_fire: 9 },
      recipientIds: ['aigerim', 'marina'],
      last_run_at: clock.ago({ hours: 0.7 }),
    },
    {
      id: 'weekly',
      title: { ru: 'Итоги недели в презентации', en: 'The week in a presentation' },
      short_title: { ru: 'Итоги недели', en: 'Weekly summary' },
      icon: '3d:trophy',
      color: 'violet',
      wake: { kind: 'schedule', text: { ru: 'По понедельникам в 9:00', en: 'Mondays at 9:00' } },
      what: {
        ru: 'Презентацию с выручкой, меню и лучшими сменами недели',
        en: 'A presentation with the week’s revenue, menu and best shifts',
      },
      condition: {
        ru: 'По понедельникам собери презентацию об итогах прошлой недели: выручка против плана, лидеры меню и лучшие официанты.\n\nСравни каждый ресторан с прошлой неделей и с тем же периодом прошлого года. Банкеты от 20 гостей считай отдельно, чтобы они не искажали средний чек.\n\nЕсли списания или скидки выросли больше чем на пятую часть, вынеси это на отдельный слайд и назови причину.\n\nЗакончи тремя советами на новую неделю.',
        en: 'On Mondays, build a presentation on last week: revenue against plan, the menu’s leaders and the best waiters.\n\nCompare each restaurant with the week before and with the same period last year. Count banquets of 20 guests or more separately, so that they don’t distort the average bill.\n\nIf waste or discounts grew by more than a fifth, give that a slide of its own and name the cause.\n\nEnd with three suggestions for the new week.',
      },
      attachments: ['widgets', 'deck_vertical'],
      recipientIds: ['aigerim', 'daniyar', 'elena', 'marina'],
      last_run_at: clock.ago({ hours: 24 * 5 }),
      next_run_at: monday.toISOString(),
    },
    {
      id: 'reviews',
      title: { ru: 'Отзывы на три звезды и ниже', en: 'Reviews of three stars or lower' },
      short_title: { ru: 'Отзывы', en: 'Reviews' },
      icon: '3d:star',
      color: 'blue',
      wake: { kind: 'event', text: { ru: 'Когда появится отзыв', en: 'When a review comes in' } },
      what: { ru: 'Текст отзыва и черновик ответа', en: 'The review and a draft reply' },
      condition: {
        ru: 'Сообщай о каждом отзыве на три звезды и ниже и предлагай вежливый ответ гостю.',
        en: 'Report every review of three stars or lower and suggest a polite reply to the guest.',
      },
      broken_reason: {
        ru: 'источник отзывов не отвечает',
        en: 'the reviews source is not responding',
      },
      backtest: { days: 30, would_fire: 14 },
      recipientIds: ['aigerim', 'marina'],
      checked_at: clock.ago({ hours: 6 }),
      last_run_at: clock.ago({ hours: 50 }),
    },
    {
      id: 'stock',
      title: { ru: 'Продукты на исходе', en: 'Ingredients running low' },
      short_title: { ru: 'Склад', en: 'Stock' },
      icon: '3d:package',
      color: 'teal',
      wake: { kind: 'event', text: { ru: 'Когда запас на исходе', en: 'When stock runs low' } },
      what: { ru: 'Что заказать и сколько', en: 'What to order, and how much' },
      condition: {
        ru: 'Предупреди, когда мяса, риса или муки остаётся меньше чем на два дня.',
        en: 'Warn me when meat, rice or flour will last less than two days.',
      },
      backtest: { days: 30, would_fire: 4 },
      point_ids: ['abay', 'dostyk'],
      ownerId: 'elena',
      recipientIds: ['elena', 'aigerim', 'marina'],
    },
    {
      id: 'plan',
      title: { ru: 'Отставание от дневного плана', en: 'Falling behind the daily plan' },
      short_title: { ru: 'План дня', en: 'Daily plan' },
      icon: '3d:bullseye',
      color: 'graphite',
      wake: { kind: 'schedule', text: { ru: 'Каждый день в 18:00', en: 'Every day at 18:00' } },
      what: {
        ru: 'Рестораны, которые не успевают выполнить план',
        en: 'The restaurants that will miss their plan',
      },
      condition: {
        ru: 'В 18:00 проверь выручку и напиши, только если какой-то ресторан отстаёт от плана больше чем на 10 %.',
        en: 'At 18:00, check revenue and write only if a restaurant is more than 10% behind plan.',
      },
      status: 'paused',
      paused_until: next(9, 2),
      last_run_at: clock.ago({ hours: 24 * 3 }),
      next_run_at: next(18, 3),
    },
  ];

  // The sample is spread last, so its values win over these defaults. An assignment that waits for
  // an event gets a check 0.03 hours ago, or 108 seconds; a scheduled one gets null. "reviews"
  // replaces that with 6 hours, in keeping with its broken source. The creation time of 40 days
  // ago lies before every last run and release in the samples. Without point_ids, an assignment
  // covers all six restaurants listed here, and without ownerId and recipientIds it belongs to,
  // and reaches, the same one person.
  return samples.map((sample) => ({
    status: 'active',
    short_title: null,
    paused_until: null,
    running: false,
    broken_reason: null,
    created_at: clock.ago({ hours: 24 * 40 }),
    checked_at: sample.wake.kind === 'event' ? clock.ago({ hours: 0.03 }) : null,
    last_run_at: null,
    next_run_at: null,
    icon: '',
    color: '',
    attachments: [],
    point_ids: ['abay', 'dostyk', 'esil', 'mangilik', 'chuy', 'navoi'],
    backtest: null,
    ownerId: 'aigerim',
    recipientIds: ['aigerim'],
    mutedBy: [],
    ...sample,
  }));
}
