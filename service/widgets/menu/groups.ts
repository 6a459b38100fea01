/*
 * Adds up the revenue of the goods in each menu group and shows which group brings in the most.
 * The groups are sorted once by revenue, and that order serves the headline, the donut and the
 * margin rows alike. Revenue is the number sold times the price, as worked out by soldGoods.
 */
import { sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { soldGoods } from './soldGoods.ts';

export const groups: WidgetTemplate = {
  title: {
    ru: 'Что приносит деньги',
    kk: 'Не ақша әкеледі',
    ky: 'Эмне акча алып келет',
    uz: 'Nima pul keltiradi',
    en: 'What brings in the money',
    tr: 'Para getirenler',
  },

  render(figures, { t, money, percent }) {
    const goods = soldGoods(figures);
    // Summed over the goods, not the groups, so a good whose group isn't in the list would still
    // count in the total.
    const total = sum(goods, (good) => good.revenue);
    const parts = figures.trade.groups
      .map(({ id, name }) => {
        const own = goods.filter(({ group }) => group === id);
        const revenue = sum(own, (good) => good.revenue);
        // The margin is the part of revenue left after the cost of the goods. Ten sold at 1,000
        // with a cost of 300 each give 1 - 3,000 / 10,000 = 0.7, which is marked good; anything
        // below 0.6 gets the warning tone.
        return {
          id,
          name,
          revenue,
          margin: 1 - sum(own, ({ sold, cost }) => sold * cost) / revenue,
        };
      })
      .sort((a, b) => b.revenue - a.revenue);
    // The first after the descending sort, so the group with the largest revenue.
    const [best] = parts;
    return {
      background: 'porcelain-01',
      summary: hero(
        percent((best?.revenue ?? 0) / total),
        undefined,
        `${best && t(best.name)}: ${t({ ru: 'самая большая доля', kk: 'ең үлкен үлес', ky: 'эң чоң үлүш', uz: 'eng katta ulush', en: 'the largest share', tr: 'en büyük pay' })}`,
      ),
      picture: chart({
        kind: 'donut',
        showValues: true,
        title: t({
          ru: 'Доли выручки',
          kk: 'Түсім үлестері',
          ky: 'Кирешенин үлүштөрү',
          uz: 'Tushum ulushlari',
          en: 'Shares of revenue',
          tr: 'Ciro payları',
        }),
        data: parts.map(({ id, name, revenue }) => ({
          key: id,
          label: t(name),
          values: { revenue },
        })),
        series: [{ id: 'revenue', label: '₸', field: 'revenue', format: TENGE }],
      }),
      details: section(
        t({ ru: 'Маржа', kk: 'Маржа', ky: 'Маржа', uz: 'Marja', en: 'Margin', tr: 'Kâr marjı' }),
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
