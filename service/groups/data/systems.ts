import type { Phrase } from '../../language.ts';

export type Feed = { title: Phrase; summary: Phrase; kind: string; everyMinutes: number };
export type SystemField = { key: string; label: Phrase; secure?: true };

export type System = {
  id: string;
  title: Phrase;
  category: string;
  summary: Phrase;
  feeds: Feed[];
  credentials?: SystemField[];
  /** Asked once for each point. */
  link?: SystemField;
  /** Years of history that a new binding loads. */
  historyYears?: number;
  /** Bindings per point; null is unlimited, absent is one. */
  limit?: number | null;
  custom?: 'gsheets' | 'pg';
  geo?: true;
  soon?: true;
  /** The one organisation that sees it. */
  privateTo?: string;
};

const p = (ru: string, en = ru): Phrase => ({ ru, en });
const feed = (title: Phrase, summary: Phrase, kind: string, everyMinutes: number): Feed => ({
  title,
  summary,
  kind,
  everyMinutes,
});

const SALES = feed(
  p('Продажи', 'Sales'),
  p('Чеки, позиции, скидки и оплаты', 'Receipts, items, discounts and payments'),
  'daily',
  15,
);
const STOCK = feed(
  p('Остатки', 'Stock'),
  p('Товары на складах', 'Goods in the stores'),
  'snapshot',
  60,
);
const WASTE = feed(
  p('Списания', 'Write-offs'),
  p('Акты списания с причинами', 'Write-offs with their reasons'),
  'accumulated',
  1440,
);
const SHIFTS = feed(p('Смены', 'Shifts'), p('Явки сотрудников', 'Staff attendance'), 'daily', 120);
const MENU = feed(
  p('Меню', 'Menu'),
  p('Блюда, цены и себестоимость', 'Dishes, prices and costs'),
  'snapshot',
  1440,
);
const REVIEWS = feed(
  p('Отзывы', 'Reviews'),
  p('Тексты, оценки и ответы', 'Texts, ratings and replies'),
  'accumulated',
  360,
);
const WEATHER = feed(
  p('Погода по дням', 'Daily weather'),
  p('Температура и осадки', 'Temperature and rain'),
  'daily',
  180,
);
const ADS = feed(
  p('Кампании', 'Campaigns'),
  p('Расходы, показы и клики', 'Spend, impressions and clicks'),
  'daily',
  360,
);
const GUESTS = feed(
  p('Гости', 'Guests'),
  p('Карты, бонусы и визиты', 'Cards, bonuses and visits'),
  'journal',
  60,
);
const TABLES = feed(
  p('Таблицы', 'Tables'),
  p('Выбранные при подключении', 'Those chosen when connecting'),
  'snapshot',
  60,
);

const SERVER_LOGIN: SystemField[] = [
  { key: 'server', label: p('Сервер', 'Server') },
  { key: 'login', label: p('Логин', 'Login') },
  { key: 'password', label: p('Пароль', 'Password'), secure: true },
];
const API_KEY: SystemField[] = [{ key: 'api_key', label: p('API-ключ', 'API key'), secure: true }];
const BRANCH: SystemField = { key: 'url', label: p('Ссылка на филиал', 'Branch link') };
const REVIEWS_SUMMARY = p('Отзывы и рейтинг филиала', 'The branch’s reviews and rating');

/** In the catalogue's order. */
export const SYSTEMS: System[] = [
  {
    id: 'iiko',
    title: p('iiko'),
    category: 'pos',
    summary: p('Продажи, склад и смены ресторана', 'A restaurant’s sales, stock and shifts'),
    feeds: [SALES, STOCK, WASTE, SHIFTS, MENU],
    credentials: SERVER_LOGIN,
    historyYears: 4,
    limit: 2,
  },
  {
    id: 'iiko_cloud',
    title: p('iiko Cloud'),
    category: 'pos',
    summary: p('Заказы доставки и меню', 'Delivery orders and the menu'),
    feeds: [SALES, MENU],
    credentials: API_KEY,
    historyYears: 2,
  },
  {
    id: 'rkeeper',
    title: p('r_keeper'),
    category: 'pos',
    summary: p('Продажи ресторана', 'A restaurant’s sales'),
    feeds: [SALES],
    soon: true,
  },
  {
    id: 'iikocard',
    title: p('iikoCard'),
    category: 'crm',
    summary: p('Программа лояльности', 'The loyalty programme'),
    feeds: [GUESTS],
    credentials: API_KEY,
    historyYears: 2,
    privateTo: 'mindal',
  },
  {
    id: 'qonaq',
    title: p('Qonaq'),
    category: 'crm',
    summary: p('Брони и гости', 'Bookings and guests'),
    feeds: [GUESTS],
    credentials: API_KEY,
    historyYears: 1,
  },
  {
    id: 'reviews_yandex',
    title: p('Яндекс Карты'),
    category: 'reviews',
    summary: REVIEWS_SUMMARY,
    feeds: [REVIEWS],
    link: BRANCH,
    historyYears: 3,
  },
  {
    id: 'reviews_2gis',
    title: p('2ГИС'),
    category: 'reviews',
    summary: REVIEWS_SUMMARY,
    feeds: [REVIEWS],
    link: BRANCH,
    historyYears: 3,
  },
  {
    id: 'meta_ads',
    title: p('Meta Ads'),
    category: 'ads',
    summary: p('Расходы и результаты рекламы', 'Ad spend and results'),
    feeds: [ADS],
    credentials: API_KEY,
    historyYears: 1,
  },
  {
    id: 'weather',
    title: p('Погода', 'Weather'),
    category: 'context',
    summary: p('Объясняет спады и всплески продаж', 'Explains dips and peaks in sales'),
    feeds: [WEATHER],
    geo: true,
    historyYears: 4,
  },
  {
    id: 'gsheets',
    title: p('Google Sheets'),
    category: 'tables',
    summary: p('Планы, бюджеты и ваши таблицы', 'Plans, budgets and your own tables'),
    feeds: [TABLES],
    custom: 'gsheets',
    limit: null,
  },
  {
    id: 'pgext',
    title: p('PostgreSQL'),
    category: 'pg',
    summary: p('Таблицы вашей базы данных', 'Tables of your own database'),
    feeds: [TABLES],
    custom: 'pg',
    limit: null,
  },
  {
    id: 'onecdt',
    title: p('1С (файл выгрузки)', '1C (export file)'),
    category: 'erp',
    summary: p('Учёт из файла .dt', 'Accounting from a .dt file'),
    feeds: [{ ...STOCK, everyMinutes: 0 }],
  },
];

export function systemOf(id: string): System | undefined {
  return SYSTEMS.find((system) => system.id === id);
}
