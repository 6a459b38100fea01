import type { Phrase } from '../language.ts';
import type { WidgetName } from './catalogue.ts';

const IIKO = { id: 'iiko', title: 'iiko', category: 'pos' };
const WEATHER = { id: 'weather', title: 'Weather', category: 'context' };
const REVIEWS = { id: 'reviews_2gis', title: '2GIS', category: 'reviews' };
const BOOKS = { id: '1c', title: '1C', category: 'erp' };
const SHIFTS = { id: 'shiftbook', title: 'Shiftbook' };

/** Sample organisations have connected every source but these. */
export const UNCONNECTED_SOURCES = [BOOKS.id, SHIFTS.id];

type Entry = { topic: string; sources: { id: string; title: string }[]; description: Phrase };

const entry = (topic: string, ru: string, en: string, ...more: Entry['sources']): Entry => ({
  topic,
  description: { ru, en },
  sources: [IIKO, ...more],
});

/** What the widget library says about each widget. */
export const LIBRARY_ENTRIES: Record<WidgetName, Entry> = {
  revenue: entry(
    'revenue',
    'Выручка, чеки и гости в сравнении с прошлым периодом.',
    'Revenue, checks and guests against the period before.',
  ),
  venues: entry(
    'revenue',
    'Какие точки растут, а какие отстают.',
    'Which locations grow and which fall behind.',
  ),
  hours: entry('revenue', 'Когда приходит больше всего заказов.', 'When the most orders come in.'),
  plan: entry('revenue', 'Сколько осталось до плана.', 'How far there is to go to the target.'),
  bill: entry(
    'revenue',
    'Как меняется средний чек по точкам.',
    'How the average bill changes at each location.',
  ),
  forecast: entry(
    'revenue',
    'Ожидаемая выручка с учётом погоды.',
    'Expected revenue, given the weather.',
    WEATHER,
  ),
  bestsellers: entry('menu', 'Что покупают чаще всего.', 'What people buy most often.'),
  groups: entry('menu', 'Вклад каждой категории в продажи.', 'What each category adds to sales.'),
  movers: entry(
    'menu',
    'Позиции, которые резко выросли или упали.',
    'Items that rose or fell sharply.',
  ),
  profit: entry(
    'finance',
    'Что остаётся от выручки после расходов.',
    'What is left of revenue after costs.',
    BOOKS,
  ),
  losses: entry('finance', 'Скидки, возвраты и отмены.', 'Discounts, refunds and voids.'),
  stock: entry(
    'purchases',
    'На сколько дней хватит запасов.',
    'How many days the stock will last.',
  ),
  waste: entry('purchases', 'Что и почему списывают.', 'What is written off, and why.'),
  guests: entry('guests', 'Новые и постоянные гости.', 'New and returning guests.'),
  reviews: entry('guests', 'Оценки и свежие отзывы.', 'Ratings and the latest reviews.', REVIEWS),
  staff: entry(
    'team',
    'Продажи сотрудников за смену.',
    'Sales per employee and shift.',
    BOOKS,
    SHIFTS,
  ),
  channels: entry('operations', 'Зал, навынос и доставка.', 'Dine-in, takeaway and delivery.'),
  delivery: entry('operations', 'Заказы и время в пути.', 'Orders and time on the road.'),
  speed: entry('operations', 'Сколько гость ждёт заказ.', 'How long a guest waits for an order.'),
  heat: entry('operations', 'Загрузка по дням и часам.', 'How busy each day and hour is.'),
};
