import { split, swing } from '../../figures/chance.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { chart, TENGE } from '../chart.ts';
import { growth, ofVenue } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { change, hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

const REASONS: { id: string; name: Phrase; weight: number }[] = [
  {
    id: 'old',
    name: 'Истёк срок | Мерзімі өткен | Мөөнөтү өткөн | Muddati o‘tgan | Expired | Tarihi geçen',
    weight: 41,
  },
  {
    id: 'kitchen',
    name: 'Брак кухни | Ас үй | Ашкана | Oshxona | Kitchen | Mutfak',
    weight: 31,
  },
  {
    id: 'returned',
    name: 'Возврат | Қайтару | Кайтаруу | Qaytarish | Returned | İade',
    weight: 28,
  },
];

const wasted = ({ foodCost, venue, day }: VenueDay) =>
  Math.round(foodCost * 0.021 * swing(0.45, 'waste', venue.pointId, day));

export const waste: Drawing = {
  title: 'Списания | Есептен шығару | Эсептен чыгаруу | Hisobdan chiqarish | Write-offs | Fireler',

  draw(figures, formatter) {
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
        `${percent(total / sum(figures.days, (day) => day.foodCost))} ${t('от закупок | сатып алудан | сатып алуудан | xaridlardan | of purchases | satın almaların')}`,
      ),
      picture: chart({
        kind: 'treemap',
        size: 'compact',
        title: t('Причины | Себептер | Себептер | Sabablar | Reasons | Nedenler'),
        data: REASONS.map(({ id, name }, place) => ({
          key: id,
          label: t(name),
          values: { money: parts[place] ?? 0 },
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
