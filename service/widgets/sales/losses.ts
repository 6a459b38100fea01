import { split, swing } from '../../figures/chance.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { growth, ofVenue } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { change, hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

const REASONS: { name: Phrase; weight: number }[] = [
  {
    name: 'Скидки гостям | Қонақтарға жеңілдік | Конокторго арзандатуу | Mehmonlarga chegirma | Discounts | İndirimler',
    weight: 46,
  },
  {
    name: 'Отменённые блюда | Бас тартылған тағам | Жокко чыгарылган тамак | Bekor qilingan taomlar | Cancelled dishes | İptal edilen yemekler',
    weight: 27,
  },
  {
    name: 'За счёт заведения | Мекеме есебінен | Мекеменин эсебинен | Muassasa hisobidan | On the house | İkramlar',
    weight: 18,
  },
  {
    name: 'Отменённые чеки | Бас тартылған чек | Жокко чыгарылган чек | Bekor qilingan cheklar | Cancelled checks | İptal edilen adisyonlar',
    weight: 9,
  },
];

const lost = ({ revenue, venue, day }: VenueDay) =>
  Math.round(revenue * 0.034 * swing(0.5, 'lost', venue.pointId, day));

export const losses: Drawing = {
  title:
    'Скидки и отмены | Жеңілдік пен бас тарту | Арзандатуу жана баш тартуу | Chegirma va bekor qilish | Discounts and cancellations | İndirim ve iptaller',

  draw(figures, formatter) {
    const { t, money, percent } = formatter;
    const total = sum(figures.days, lost);
    const parts = split(
      total,
      REASONS.map(({ weight }) => weight),
    );
    return {
      background: 'porcelain-04',
      summary: hero(
        money(total),
        change(growth(figures, lost), formatter, 'less'),
        `${percent(total / sum(figures.days, (day) => day.revenue))} ${t(WORDS.ofRevenue)}`,
      ),
      picture: rows(
        REASONS.map(({ name }, place) => ({
          name: t(name),
          value: money(parts[place] ?? 0),
          share: (parts[place] ?? 0) / total,
          tone: 'poor',
        })),
      ),
      details: section(
        t(WORDS.byVenue),
        rows(
          figures.venues.map(({ name, pointId }) => ({
            name,
            value: money(sum(ofVenue(figures, pointId).days, lost)),
          })),
        ),
      ),
    };
  },
};
