import { chart, PERCENT } from '../chart.ts';
import { comparedWith } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { soldGoods } from './soldGoods.ts';

const SHOWN = 4;

export const movers: Drawing = {
  title:
    'Что растёт и что падает | Не өсіп, не азайды | Эмне өсүп, эмне азайды | Nima o‘sdi, nima kamaydi | Rising and falling | Yükselenler ve düşenler',

  draw(figures, { t, change, whole }) {
    const goods = soldGoods(figures).sort((a, b) => b.growth - a.growth);
    const shown = [...goods.slice(0, SHOWN), ...goods.slice(-SHOWN)];
    const [best] = goods;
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
        title: t(
          'Изменение продаж | Сатылым өзгерісі | Сатуунун өзгөрүшү | Savdo o‘zgarishi | Change in sales | Satış değişimi',
        ),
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
        t('Весь список | Толық тізім | Толук тизме | To‘liq ro‘yxat | The whole list | Tüm liste'),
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
