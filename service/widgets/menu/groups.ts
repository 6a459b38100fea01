import { sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { soldGoods } from './soldGoods.ts';

export const groups: Drawing = {
  title:
    'Что приносит деньги | Не ақша әкеледі | Эмне акча алып келет | Nima pul keltiradi | What brings in the money | Para getirenler',

  draw(figures, { t, money, percent }) {
    const goods = soldGoods(figures);
    const total = sum(goods, (good) => good.revenue);
    const parts = figures.trade.groups
      .map(({ id, name }) => {
        const own = goods.filter(({ group }) => group === id);
        const revenue = sum(own, (good) => good.revenue);
        return {
          id,
          name,
          revenue,
          margin: 1 - sum(own, ({ sold, cost }) => sold * cost) / revenue,
        };
      })
      .sort((a, b) => b.revenue - a.revenue);
    const [best] = parts;
    return {
      background: 'porcelain-01',
      summary: hero(
        percent((best?.revenue ?? 0) / total),
        undefined,
        `${best && t(best.name)}: ${t('самая большая доля | ең үлкен үлес | эң чоң үлүш | eng katta ulush | the largest share | en büyük pay')}`,
      ),
      picture: chart({
        kind: 'donut',
        showValues: true,
        title: t(
          'Доли выручки | Түсім үлестері | Түшкөн акчанын үлүштөрү | Tushum ulushlari | Shares of revenue | Ciro payları',
        ),
        data: parts.map(({ id, name, revenue }) => ({
          key: id,
          label: t(name),
          values: { revenue },
        })),
        series: [{ id: 'revenue', label: '₸', field: 'revenue', format: TENGE }],
      }),
      details: section(
        t('Маржа | Маржа | Маржа | Marja | Margin | Kâr marjı'),
        rows(
          parts.map(({ name, revenue, margin }) => ({
            name: t(name),
            note: money(revenue),
            value: percent(margin),
            share: margin,
            tone: margin < 0.6 ? 'warn' : 'good',
          })),
        ),
      ),
    };
  },
};
