import type { Drawing } from '../drawing.ts';
import type { ListItem } from '../kitCard.ts';
import { soldGoods } from './soldGoods.ts';

const SHOWN = 5;

export const bestsellers: Drawing = {
  title:
    'Что берут чаще всего | Ең көп алынатыны | Эң көп алынганы | Eng ko‘p olinadigani | Best sellers | En çok satanlar',

  draw(figures, { t, whole, money, change }) {
    const goods = soldGoods(figures).sort((a, b) => b.sold - a.sold);
    const best = goods[0]?.sold ?? 1;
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
            value: t(
              'продано за период | кезеңде сатылды | мезгилде сатылды | davrda sotildi | sold in this period | bu dönemde satıldı',
            ),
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
          title: t(
            'По выручке | Түсім бойынша | Түшкөн акча боюнча | Tushum bo‘yicha | By revenue | Ciroya göre',
          ),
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
