/*
 * Builds a fixed list of demo notifications, mostly AI reports in Markdown with the names of the
 * demo points filled in. `item` supplies a complete record with defaults, and an entry of another
 * kind spreads that record and overrides the field after it.
 */
import { DEMO_POINT_NAMES } from '@/lib/demoPoints';
import type { FeedItem } from '../feedItem';

const { meridian, harbour, linden } = DEMO_POINT_NAMES;

/** What the AI's reports look like: of a day, a week and a month. */
const DEMO_REPORTS = {
  day: `# Итоги дня

**Выручка 1 284 000 ₸**, на 6% больше, чем во вторник прошлой недели.

- ${meridian}: 612 000 ₸, средний чек 4 350 ₸
- ${harbour}: 398 000 ₸, вечером не хватило десертов
- ${linden}: 274 000 ₸, обед слабее обычного`,
  week: `# Итоги недели

**Выручка 8 940 000 ₸**, на 3% больше, чем неделей раньше.

- Лучший день: суббота, 1 690 000 ₸
- Больше всего выросли завтраки: +14%
- Списания снизились до 1,8% выручки`,
  month: `# Итоги месяца

**Выручка 37 600 000 ₸**, план выполнен на 104%.

- Средний чек вырос до 4 420 ₸
- Доставка принесла 21% выручки
- ${linden} впервые закрыла месяц с прибылью`,
};

/**
 * The first item's day matters: `demoUnreadCount` counts the items that share it and ignores
 * `isRead`, which gives 1 here.
 */
export const DEMO_FEED: FeedItem[] = [
  item('n1', 'Сегодня', '09:00', 'Отчёт за день', DEMO_REPORTS.day, false),
  {
    ...item('n2', 'Вчера', '18:30', 'Новое в приложении', 'Виджеты обновляются быстрее.', false),
    kind: 'news',
  },
  item('n3', 'Вчера', '09:00', 'Отчёт за день', DEMO_REPORTS.day, true),
  item('n4', '6 июл', '09:00', 'Отчёт за неделю', DEMO_REPORTS.week, true),
  item('n5', '1 июл', '09:00', 'Отчёт за месяц', DEMO_REPORTS.month, true),
];

/**
 * The title doubles as the snippet. `createdAt` is one constant, so sorting by it would not
 * reproduce the order that `day` and `time` show.
 */
function item(
  id: string,
  day: string,
  time: string,
  title: string,
  md: string,
  isRead: boolean,
): FeedItem {
  return {
    id,
    title,
    day,
    time,
    snippet: title,
    md,
    kind: 'ai_report',
    isRead,
    targetId: null,
    attachments: [],
    createdAt: '2026-07-07T04:00:00Z',
    thumbnailUrl: null,
    avatar: null,
    preparation: null,
    sourceItems: null,
    agentThread: null,
  };
}
