/*
 * Shows how sales divide among the channels. The headline and the details measure revenue, while
 * the picture counts orders for each venue, so their proportions need not agree. The channel's
 * name serves as the key into orders, takings and WORDS and as the chart field, so a new channel
 * needs an entry in each of them.
 */
import { CHANNELS, sum } from '../../figures/venueDay.ts';
import { chart, COUNT } from '../chart.ts';
import { growth, ofVenue } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

export const channels: WidgetTemplate = {
  title: {
    ru: 'Зал, доставка, самовывоз',
    kk: 'Зал, жеткізу, алып кету',
    ky: 'Зал, жеткирүү, алып кетүү',
    uz: 'Zal, yetkazish, olib ketish',
    en: 'Dine-in, delivery, pickup',
    tr: 'Salon, paket, gel al',
  },

  render(figures, formatter) {
    const { t, percent, money } = formatter;
    const { days, venues } = figures;
    // The shared denominator for the headline and the rows: 300 delivered out of 1,200 taken shows
    // as a share of 0.25.
    const taken = sum(days, (day) => day.revenue);
    const delivered = (day: (typeof days)[number]) => day.takings.delivery;
    return {
      background: 'porcelain-01',
      summary: hero(
        percent(sum(days, delivered) / taken),
        change(growth(figures, delivered), formatter),
        t({
          ru: 'выручки приносит доставка',
          kk: 'түсімді жеткізу береді',
          ky: 'киреше жеткирүүдөн',
          uz: 'tushum yetkazishdan',
          en: 'of revenue comes from delivery',
          tr: 'ciro paket servisten',
        }),
      ),
      picture: chart({
        kind: 'stacked-share',
        orientation: 'horizontal',
        showLegend: true,
        size: 'detail',
        title: t(WORDS.orders),
        data: venues.map(({ name, pointId }) => {
          const here = ofVenue(figures, pointId).days;
          // The pairs become an object keyed by channel, which is where the series below look up
          // their fields.
          const values = CHANNELS.map((channel) => [
            channel,
            sum(here, ({ orders }) => orders[channel]),
          ]);
          return { key: pointId, label: name, values: Object.fromEntries(values) };
        }),
        series: CHANNELS.map((channel) => ({
          id: channel,
          label: t(WORDS[channel]),
          field: channel,
          format: COUNT,
        })),
      }),
      details: section(
        t(WORDS.revenue),
        rows(
          CHANNELS.map((channel) => {
            // Summed over all venues, unlike the picture's values, which are kept apart by venue.
            const value = sum(days, ({ takings }) => takings[channel]);
            return { name: t(WORDS[channel]), value: money(value), share: value / taken };
          }),
        ),
      ),
    };
  },
};
