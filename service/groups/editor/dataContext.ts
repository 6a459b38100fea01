import type { firstDashboard } from '../../../src/api/dashboards/firstDashboard.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';

const TABLES = {
  orders: { ru: 'Чеки и оплаты', en: 'Bills and payments' },
  order_items: { ru: 'Проданные блюда', en: 'Dishes sold' },
  stock: { ru: 'Остатки и списания', en: 'Stock and write-offs' },
};

/** The tables that new widgets can be built from. */
export const dataContext: Group = ({ world }) => [
  route('GET /orgs/:org/first-dashboard/context', (call) => {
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
