/*
 * Estimates food write-offs from the food cost of each venue day and builds a card from them. One
 * per-day function feeds the headline amount, its comparison, the share of food cost and the venue
 * rows, so they all rest on the same basis. The total is then divided among a fixed list of
 * reasons for the treemap, so the reasons follow set weights and not recorded causes.
 */
import { split, jitter } from '../../figures/random.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { chart, TENGE } from '../chart.ts';
import { growth, ofVenue } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

/**
 * The weights add up to 100 and go to split in this order. The amounts are read back by position,
 * so the index alone ties an amount to its reason, while id becomes the key in the chart.
 */
const REASONS: { id: string; name: Phrase; weight: number }[] = [
  {
    id: 'old',
    name: {
      ru: 'Истёк срок',
      kk: 'Мерзімі өткен',
      ky: 'Мөөнөтү өткөн',
      uz: 'Muddati oʻtgan',
      en: 'Expired',
      tr: 'Tarihi geçen',
    },
    weight: 41,
  },
  {
    id: 'kitchen',
    name: {
      ru: 'Брак кухни',
      kk: 'Ас үй',
      ky: 'Ашкана',
      uz: 'Oshxona',
      en: 'Kitchen',
      tr: 'Mutfak',
    },
    weight: 31,
  },
  {
    id: 'returned',
    name: {
      ru: 'Возврат',
      kk: 'Қайтару',
      ky: 'Кайтаруу',
      uz: 'Qaytarish',
      en: 'Returned',
      tr: 'İade',
    },
    weight: 28,
  },
];

/**
 * Takes 2.1% of the food cost times a jitter factor: a cost of 100,000 with a factor of 1 gives
 * 2,100. Rounding happens per venue day, before anything is summed, so totals add up whole
 * amounts.
 */
const wasted = ({ foodCost, venue, day }: VenueDay) =>
  Math.round(foodCost * 0.021 * jitter(0.45, 'waste', venue.pointId, day));

export const waste: WidgetTemplate = {
  title: {
    ru: 'Списания',
    kk: 'Есептен шығару',
    ky: 'Эсептен чыгаруу',
    uz: 'Hisobdan chiqarish',
    en: 'Write-offs',
    tr: 'Fireler',
  },

  render(figures, formatter) {
    const { t, money, percent } = formatter;
    const total = sum(figures.days, wasted);
    const parts = split(
      total,
      REASONS.map(({ weight }) => weight),
    );
    return {
      background: 'porcelain-06',
      summary: hero(
        money(total),
        change(growth(figures, wasted), formatter, 'less'),
        `${percent(total / sum(figures.days, (day) => day.foodCost))} ${t({ ru: 'от закупок', kk: 'сатып алудан', ky: 'сатып алуудан', uz: 'xaridlardan', en: 'of purchases', tr: 'satın almaların' })}`,
      ),
      picture: chart({
        kind: 'treemap',
        size: 'compact',
        title: t({
          ru: 'Причины',
          kk: 'Себептер',
          ky: 'Себептер',
          uz: 'Sabablar',
          en: 'Reasons',
          tr: 'Nedenler',
        }),
        data: REASONS.map(({ id, name }, index) => ({
          key: id,
          label: t(name),
          values: { money: parts[index] ?? 0 },
        })),
        series: [{ id: 'money', label: '₸', field: 'money', format: TENGE }],
      }),
      details: section(
        t(WORDS.byVenue),
        rows(
          figures.venues.map(({ name, pointId }) => ({
            name,
            value: money(sum(ofVenue(figures, pointId).days, wasted)),
          })),
        ),
      ),
    };
  },
};
