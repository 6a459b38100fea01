/*
 * Estimates the money lost to discounts and cancellations as a jittered part of each day's
 * revenue, then splits the total over fixed reasons. The headline, the picture and the venue rows
 * all start from the same daily amounts. The discount part is also exported, so other code can use
 * the same number as this widget.
 */
import type { Figures } from '../../figures/figures.ts';
import { split, jitter } from '../../figures/random.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { growth, ofVenue } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

/**
 * The order matters: discounts reads the first entry, and the parts are matched to the names by
 * index. The weights add up to 100, so each can be read as a percentage of the losses.
 */
const REASONS: { name: Phrase; weight: number }[] = [
  {
    name: {
      ru: 'Скидки гостям',
      kk: 'Қонақтарға жеңілдік',
      ky: 'Конокторго арзандатуу',
      uz: 'Mehmonlarga chegirma',
      en: 'Discounts',
      tr: 'İndirimler',
    },
    weight: 46,
  },
  {
    name: {
      ru: 'Отменённые блюда',
      kk: 'Бас тартылған тағам',
      ky: 'Жокко чыгарылган тамак',
      uz: 'Bekor qilingan taomlar',
      en: 'Cancelled dishes',
      tr: 'İptal edilen yemekler',
    },
    weight: 27,
  },
  {
    name: {
      ru: 'За счёт заведения',
      kk: 'Мекеме есебінен',
      ky: 'Мекеменин эсебинен',
      uz: 'Muassasa hisobidan',
      en: 'On the house',
      tr: 'İkramlar',
    },
    weight: 18,
  },
  {
    name: {
      ru: 'Отменённые чеки',
      kk: 'Бас тартылған чек',
      ky: 'Жокко чыгарылган чек',
      uz: 'Bekor qilingan cheklar',
      en: 'Cancelled checks',
      tr: 'İptal edilen fişler',
    },
    weight: 9,
  },
];

/**
 * Rounded for each venue day, before any summing, so the venue rows add up to the total. A revenue
 * of 500,000 with a jitter factor of 1 loses 17,000.
 */
const lost = ({ revenue, venue, day }: VenueDay) =>
  Math.round(revenue * 0.034 * jitter(0.5, 'lost', venue.pointId, day));

/**
 * Asks only for days, as nothing else in the figures affects the split.
 */
const lossesByReason = ({ days }: Pick<Figures, 'days'>) =>
  split(
    sum(days, lost),
    REASONS.map(({ weight }) => weight),
  );

/** The part of the losses that guests got as discounts. */
export const discounts = (figures: Figures) => lossesByReason(figures)[0] ?? 0;

export const losses: WidgetTemplate = {
  title: {
    ru: 'Скидки и отмены',
    kk: 'Жеңілдік пен бас тарту',
    ky: 'Арзандатуу жана баш тартуу',
    uz: 'Chegirma va bekor qilish',
    en: 'Discounts and cancellations',
    tr: 'İndirim ve iptaller',
  },

  render(figures, formatter) {
    const { t, money, percent } = formatter;
    const total = sum(figures.days, lost);
    // Has one part for each entry of REASONS, in the same order; the shares below divide these
    // parts by total, the same sum that was split.
    const parts = lossesByReason(figures);
    return {
      background: 'porcelain-04',
      summary: hero(
        money(total),
        change(growth(figures, lost), formatter, 'less'),
        `${percent(total / sum(figures.days, (day) => day.revenue))} ${t(WORDS.ofRevenue)}`,
      ),
      picture: rows(
        REASONS.map(({ name }, index) => ({
          name: t(name),
          value: money(parts[index] ?? 0),
          share: (parts[index] ?? 0) / total,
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
