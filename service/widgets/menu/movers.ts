/*
 * Sorts the goods by how much their sales changed against the period before and shows both ends of
 * that order. The strongest riser makes the headline, the chart takes a few goods from each end,
 * and the details list every good with its number sold.
 */
import { chart, PERCENT } from '../chart.ts';
import { comparedWith } from '../compare.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { soldGoods } from './soldGoods.ts';

const SHOWN = 4;

export const movers: WidgetTemplate = {
  title: {
    ru: 'Что растёт и что падает',
    kk: 'Не өсіп, не азайды',
    ky: 'Эмне өсүп, эмне азайды',
    uz: 'Nima oʻsdi, nima kamaydi',
    en: 'Rising and falling',
    tr: 'Yükselenler ve düşenler',
  },

  render(figures, { t, change, whole }) {
    // Growth is a fraction: 120 sold after 100 gives 0.2. A good without earlier sales is divided
    // by 1 instead of 0, so its growth stays finite.
    const goods = soldGoods(figures).sort((a, b) => b.growth - a.growth);
    // With ten goods this takes places 1 to 4 and 7 to 10, so the chart runs from the strongest
    // rise to the steepest fall.
    const shown = [...goods.slice(0, SHOWN), ...goods.slice(-SHOWN)];
    const [best] = goods;
    // The chart needs percentages, so a growth of 0.1234 becomes 12.3 there, while the headline
    // and the rows pass the plain fraction to change.
    return {
      background: 'porcelain-02',
      summary: hero(
        change(best?.growth ?? 0),
        undefined,
        `${best && t(best.name)}, ${t(comparedWith(figures))}`,
      ),
      picture: chart({
        kind: 'diverging',
        size: 'detail',
        title: t({
          ru: 'Изменение продаж',
          kk: 'Сатылым өзгерісі',
          ky: 'Сатуунун өзгөрүшү',
          uz: 'Sotuv oʻzgarishi',
          en: 'Change in sales',
          tr: 'Satış değişimi',
        }),
        data: shown.map(({ name, growth }) => ({
          key: t(name),
          label: t(name),
          values: { growth: Math.round(growth * 1000) / 10 },
        })),
        series: [
          {
            id: 'growth',
            label: '%',
            field: 'growth',
            format: { ...PERCENT, maximumFractionDigits: 0, signed: true },
          },
        ],
      }),
      details: section(
        t({
          ru: 'Весь список',
          kk: 'Толық тізім',
          ky: 'Толук тизме',
          uz: 'Toʻliq roʻyxat',
          en: 'The whole list',
          tr: 'Tüm liste',
        }),
        rows(
          goods.map(({ name, growth, sold }) => ({
            name: t(name),
            note: whole(sold),
            value: change(growth),
            tone: growth < 0 ? 'poor' : 'good',
          })),
        ),
      ),
    };
  },
};
