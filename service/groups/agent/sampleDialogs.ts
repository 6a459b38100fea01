/*
 * Builds two kinds of sample dialogs: personal ones for two people, and a thread for each
 * recipient of the assignments passed in. The texts stand in tables with an age in hours, which
 * the clock turns into times when the functions run. Both functions go through createDialog for
 * the defaults and set last_read_at so that unreadCount finds just the intended messages unread.
 * The threads carry an assignment_id, which keeps them out of the plain dialog list.
 */
import type { Phrase } from '../../language.ts';
import type { Clock } from '../../world/clock.ts';
import { answerFile, createDialog } from './dialog.ts';
import type { StoredAssignment, StoredDialog } from './records.ts';

/**
 * The hours tell how long ago the answer came; the question is dated slightly earlier.
 */
type Exchange = { id: string; hours: number; title: Phrase; question: Phrase; answer: Phrase };

/**
 * Two ids have a meaning further down: "bill" leaves its answer unread, and "menu" is pinned and
 * carries the file. Renaming one here alone would lose that without an error.
 */
const EXCHANGES: Exchange[] = [
  {
    id: 'bill',
    hours: 0.3,
    title: { ru: 'Средний чек в Астане', en: 'Average bill in Astana' },
    question: {
      ru: 'Почему упал средний чек в Астане?',
      en: 'Why did the average bill drop in Astana?',
    },
    answer: {
      ru: 'Чек снизился на **6 %**: доля бизнес-ланчей выросла, а десерты стали брать реже.',
      en: 'The bill is down **6%**: set lunches took a larger share, and fewer guests order dessert.',
    },
  },
  {
    id: 'waiters',
    hours: 25,
    title: { ru: 'Лучшие официанты месяца', en: 'Top waiters of the month' },
    question: { ru: 'Кто из официантов продаёт больше всех?', en: 'Which waiters sell the most?' },
    answer: {
      ru: 'Впереди **Алия** из Mindal Abay: её чек на 14 % выше среднего по залу.',
      en: '**Aliya** of Mindal Abay leads: her bills are 14% above the room’s average.',
    },
  },
  {
    id: 'delivery',
    hours: 24 * 4,
    title: { ru: 'Опоздания доставки', en: 'Late deliveries' },
    question: {
      ru: 'Когда доставка опаздывает чаще всего?',
      en: 'When are deliveries late most often?',
    },
    answer: {
      ru: 'В пятницу с 19 до 21: опаздывает каждый пятый заказ, почти все из Mindal Dostyk.',
      en: 'On Fridays from 19:00 to 21:00: every fifth order is late, nearly all from Mindal Dostyk.',
    },
  },
  {
    id: 'menu',
    hours: 24 * 9,
    title: { ru: 'Что убрать из меню', en: 'What to take off the menu' },
    question: { ru: 'Какие блюда стоит убрать?', en: 'Which dishes should go?' },
    answer: {
      ru: 'Четыре блюда дают меньше 1 % выручки и треть списаний кухни. Список в файле.',
      en: 'Four dishes bring under 1% of revenue and a third of the kitchen’s waste. The list is in the file.',
    },
  },
  {
    id: 'banquets',
    hours: 24 * 21,
    title: { ru: 'Прогноз по банкетам', en: 'Banquet forecast' },
    question: {
      ru: 'Сколько принесут банкеты в этом месяце?',
      en: 'How much will banquets bring this month?',
    },
    answer: {
      ru: 'Около **18 млн ₸**, если загрузка выходных останется такой же.',
      en: 'About **18M ₸**, if weekends stay as full as they are.',
    },
  },
];

const NEWS = {
  ru: 'Чат и отчёты теперь в одной вкладке: спрашивайте и поручайте в одном месте.',
  en: 'Chat and reports now share one tab: ask and assign in one place.',
};

/**
 * Four rows, to agree with the four dishes that the "menu" answer speaks of.
 */
const SLOW_DISHES =
  'dish,sold,waste_kg\nOkroshka,14,9.5\nFish soup,17,8.1\nBeet salad,21,6.4\nFruit platter,23,7.8\n';

/** The dialogs of the owner and of the support team's member; the newest answer is unread. */
export function sampleDialogs(clock: Clock): StoredDialog[] {
  // Both people get the same content, so the ids end in the person's id to keep the dialogs apart.
  return ['aigerim', 'marina'].flatMap((personId) => {
    // One time serves for creation, message and read mark, so the news counts as read.
    const newsAt = clock.ago({ hours: 24 * 6 });
    const news = createDialog({
      id: `news-${personId}`,
      personId,
      kind: 'service',
      created_at: newsAt,
      last_read_at: newsAt,
      messages: [
        {
          id: `news-${personId}-1`,
          role: 'assistant',
          text: NEWS,
          created_at: newsAt,
          extras: () => ({ service: { cover: 'tabs_merge', action: 'whats_new_agents' } }),
        },
      ],
    });
    const dialogs = EXCHANGES.map(({ id: name, hours, title, question, answer }) => {
      const id = `${name}-${personId}`;
      // The question precedes its answer by 0.02 hours, or 72 seconds. That gap lets a read mark
      // fall between the two.
      const [asked, answered] = [clock.ago({ hours: hours + 0.02 }), clock.ago({ hours })];
      const file = { id: 'dishes', path: 'results/slow-dishes.csv', mime: 'text/csv' };
      const files = name === 'menu' ? [{ ...file, bytes: Buffer.from(SLOW_DISHES) }] : [];
      // The "bill" dialog is read up to its question, so its answer, 72 seconds later, is unread.
      // The others are read up to the answer itself, which unreadCount no longer counts.
      return createDialog({
        id,
        personId,
        title,
        pinned: name === 'menu',
        created_at: asked,
        last_read_at: name === 'bill' ? asked : answered,
        messages: [
          { id: `${id}-1`, role: 'user', text: question, created_at: asked },
          {
            id: `${id}-2`,
            role: 'assistant',
            text: answer,
            created_at: answered,
            // Lists the file by name and size without its bytes. The dialog gets its own copy of
            // the array below, so files added to the dialog later don't show up in this answer.
            extras: () => ({ files: files.map(answerFile) }),
          },
        ],
        files: [...files],
      });
    });
    // The order here doesn't matter for the list route, which sorts by pin and time.
    return [news, ...dialogs];
  });
}

/**
 * A release counts as read unless it is marked otherwise.
 */
type Release = { hours: number; title: Phrase; text: Phrase; unread?: true };

/**
 * Keyed by assignment id. Releases must run from oldest to newest, because they become a dialog's
 * messages in this order and dialogReply takes the last as the newest. Unread ones belong at the
 * end, since a single read mark can't leave a gap before a read one.
 */
const RELEASES: Partial<Record<string, Release[]>> = {
  morning: [
    {
      hours: 27,
      title: { ru: 'Спокойный день', en: 'A calm day' },
      text: {
        ru: 'Выручка на уровне прошлой недели, заметных отклонений нет.',
        en: 'Revenue is level with last week, and nothing stands out.',
      },
    },
    {
      hours: 3,
      title: { ru: 'Выручка выше на 8 %', en: 'Revenue is up 8%' },
      text: {
        ru: 'Выручка выше прошлой недели на **8 %**. Сильнее всех вырос Mindal Esil.',
        en: 'Revenue is **8%** above last week. Mindal Esil grew the most.',
      },
    },
  ],
  voids: [
    {
      hours: 5,
      unread: true,
      title: { ru: 'Удалён заказ на 7 900 ₸', en: 'An order of 7,900 ₸ was deleted' },
      text: {
        ru: 'В Mindal Esil удалили заказ на **7 900 ₸** через 4 минуты после пречека.',
        en: 'Mindal Esil deleted an order of **7,900 ₸** four minutes after printing it.',
      },
    },
    {
      hours: 0.7,
      unread: true,
      title: { ru: 'Удалён заказ на 18 400 ₸', en: 'An order of 18,400 ₸ was deleted' },
      text: {
        ru: 'В Mindal Abay удалили заказ на **18 400 ₸** после пречека, стол 12.',
        en: 'Mindal Abay deleted an order of **18,400 ₸** after printing it, table 12.',
      },
    },
  ],
  weekly: [
    {
      hours: 24 * 5,
      title: { ru: 'Неделя: 103 % плана', en: 'The week: 103% of plan' },
      text: {
        ru: 'План выполнен на **103 %**. Плов и манты снова лидируют в меню.',
        en: 'The plan was met at **103%**. Plov and manti lead the menu again.',
      },
    },
  ],
  reviews: [
    {
      hours: 50,
      title: { ru: 'Две звезды за ожидание', en: 'Two stars for the wait' },
      text: {
        ru: 'Гость Mindal Chuy ждал горячее 40 минут и поставил две звезды.',
        en: 'A guest of Mindal Chuy waited 40 minutes for the main course and left two stars.',
      },
    },
  ],
  plan: [
    {
      hours: 24 * 3,
      title: { ru: 'Mindal Navoi отстаёт', en: 'Mindal Navoi is behind' },
      text: {
        ru: 'Mindal Navoi отстаёт от плана на **14 %**.',
        en: 'Mindal Navoi is **14%** behind plan.',
      },
    },
  ],
};

/** Every recipient's thread of every assignment, named like "voids-aigerim". */
export function sampleThreads(assignments: StoredAssignment[], clock: Clock): StoredDialog[] {
  return assignments.flatMap((assignment) =>
    assignment.recipientIds.map((personId) => {
      const id = `${assignment.id}-${personId}`;
      // An assignment without releases, such as "stock", still gets a thread for each recipient,
      // with no messages in it.
      const releases = RELEASES[assignment.id] ?? [];
      // Message ids count from 1, as in "voids-aigerim-1".
      const messages = releases.map(({ hours, title, text }, index) => ({
        id: `${id}-${index + 1}`,
        role: 'assistant' as const,
        releaseTitle: title,
        text,
        created_at: clock.ago({ hours }),
      }));
      // The read mark is the time of the last release not marked unread. For "morning" that is
      // index 1, so nothing is unread. For "voids" no release qualifies: findLastIndex gives -1,
      // messages[-1] is undefined and the mark becomes null, which leaves both unread.
      return createDialog({
        id,
        personId,
        assignment_id: assignment.id,
        title: assignment.title,
        created_at: assignment.created_at ?? clock.iso(),
        last_read_at: messages[releases.findLastIndex(({ unread }) => !unread)]?.created_at ?? null,
        messages,
      });
    }),
  );
}
