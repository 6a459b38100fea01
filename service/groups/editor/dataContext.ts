/*
 * Tells the client which data tables a first dashboard can draw on, through one route that returns
 * a fixed list with titles in the caller's language.
 */
import type { firstDashboard } from '../../../src/api/dashboards/firstDashboard.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';

/**
 * The keys go out as table names in this order, so an entry added here reaches clients with no
 * other change.
 */
const TABLES = {
  orders: {
    ru: 'Чеки и оплаты',
    kk: 'Чектер мен төлемдер',
    ky: 'Чектер жана төлөмдөр',
    uz: 'Cheklar va toʻlovlar',
    en: 'Checks and payments',
    tr: 'Fişler ve ödemeler',
  },
  order_items: {
    ru: 'Проданные блюда',
    kk: 'Сатылған тағамдар',
    ky: 'Сатылган тамактар',
    uz: 'Sotilgan taomlar',
    en: 'Dishes sold',
    tr: 'Satılan yemekler',
  },
  stock: {
    ru: 'Остатки и списания',
    kk: 'Қалдықтар мен есептен шығару',
    ky: 'Калдыктар жана эсептен чыгаруу',
    uz: 'Qoldiqlar va hisobdan chiqarish',
    en: 'Stock and write-offs',
    tr: 'Stok ve fireler',
  },
};

/** The tables that new widgets can be built from. */
export const dataContext: Group = ({ world }) => [
  route('GET /orgs/:org/first-dashboard/context', (call) => {
    // The result is unused; the call comes first so that an error from it ends the request before
    // a reply is built.
    membershipOf(world, call);
    const tables = Object.entries(TABLES).map(([name, title]) => ({
      name,
      display_name: say(title, call.language),
    }));
    return { sources: [{ plugin_id: 'iiko', tables }] } satisfies Reply<
      typeof firstDashboard.context
    >;
  }),
];
