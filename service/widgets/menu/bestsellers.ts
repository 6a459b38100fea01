/*
 * Ranks the goods of the menu twice: by number sold for the compact card and by revenue for the
 * details. The compact part names the leader and lists the top five with progress bars measured
 * against it; the details show up to ten goods with their growth. Both rankings start from the
 * same per-good figures.
 */
import type { ListItem } from '../kitCard.ts';
import type { WidgetTemplate } from '../template.ts';
import { soldGoods } from './soldGoods.ts';

const SHOWN = 5;

export const bestsellers: WidgetTemplate = {
  title: {
    ru: 'Что берут чаще всего',
    kk: 'Ең көп алынатыны',
    ky: 'Эң көп алынганы',
    uz: 'Eng koʻp olinadigani',
    en: 'Best sellers',
    tr: 'En çok satanlar',
  },

  render(figures, { t, whole, money, change }) {
    // Sorting in place is fine here, because soldGoods returns a new array on each call and the
    // menu itself keeps its order.
    const goods = soldGoods(figures).sort((a, b) => b.sold - a.sold);
    // The full length of the progress bars: with a leader at 200, a good sold 50 times gets 25.
    // The 1 applies only when there are no goods.
    const best = goods[0]?.sold ?? 1;
    // Copied first, since the compact list still needs the order by number sold.
    const byRevenue = [...goods].sort((a, b) => b.revenue - a.revenue);
    return {
      theme: 'porcelain',
      compact: [
        {
          id: 'leader',
          type: 'hero',
          metricId: 'leader',
          label: goods[0] ? t(goods[0].name) : '',
          value: { value: whole(best) },
          comparison: {
            value: t({
              ru: 'продано за период',
              kk: 'кезеңде сатылды',
              ky: 'мезгилде сатылды',
              uz: 'davrda sotildi',
              en: 'sold in this period',
              tr: 'bu dönemde satıldı',
            }),
          },
        },
        {
          id: 'next',
          type: 'ranked-list',
          items: goods.slice(0, SHOWN).map(({ name, sold }): ListItem => ({
            label: t(name),
            value: { value: whole(sold) },
            progress: { value: (100 * sold) / best },
          })),
        },
      ],
      details: [
        {
          id: 'revenue',
          type: 'ranked-list',
          title: t({
            ru: 'По выручке',
            kk: 'Түсім бойынша',
            ky: 'Киреше боюнча',
            uz: 'Tushum boʻyicha',
            en: 'By revenue',
            tr: 'Ciroya göre',
          }),
          items: byRevenue.slice(0, 2 * SHOWN).map(({ name, revenue, growth }): ListItem => ({
            label: t(name),
            secondary: change(growth),
            value: { value: money(revenue) },
          })),
        },
      ],
    };
  },
};
