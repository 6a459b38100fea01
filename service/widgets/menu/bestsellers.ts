import { sum } from '../../figures/venueDay.ts';
import { soldGoods } from './soldGoods.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';

export const bestsellers: Drawing = {
  title:
    'Что берут чаще всего | Ең көп алынатыны | Эң көп алынганы | Eng ko‘p olinadigani | Best sellers | En çok satanlar',

  draw(figures, { t, whole, money, change }) {
    const goods = soldGoods(figures);
    const byCount = [...goods].sort((a, b) => b.sold - a.sold);
    const [best] = byCount;
    const items = t('шт. | дана | даана | dona | pcs | adet');
    const earned = sum(goods, (good) => good.revenue);
    return {
      background: 'porcelain-05',
      summary: hero(
        `${whole(best?.sold ?? 0)} ${items}`,
        undefined,
        `${best && t(best.name)}: ${t('лидер продаж | сатылым көшбасшысы | сатуу лидери | savdo yetakchisi | sold most | en çok satan')}`,
      ),
      picture: rows(
        byCount.slice(0, 6).map(({ name, sold }) => ({
          name: t(name),
          value: whole(sold),
          share: sold / (best?.sold ?? 1),
          tone: 'warn',
        })),
      ),
      details: section(
        t(
          'По выручке | Түсім бойынша | Түшкөн акча боюнча | Tushum bo‘yicha | By revenue | Ciroya göre',
        ),
        rows(
          [...goods]
            .sort((a, b) => b.revenue - a.revenue)
            .slice(0, 10)
            .map(({ name, revenue, growth }) => ({
              name: t(name),
              note: change(growth),
              value: money(revenue),
              share: (revenue / earned) * 4,
            })),
        ),
      ),
    };
  },
};
