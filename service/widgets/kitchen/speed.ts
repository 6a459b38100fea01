/*
 * Draws a card about how long dishes take, from base minutes that `jitter` varies by venue or menu
 * group and by period. The venues are worked out first, because the first group's median is their
 * average. The headline, the first interval of the chart and the list of venues therefore rest on
 * the same numbers.
 */
import { jitter } from '../../figures/random.ts';
import { sum } from '../../figures/venueDay.ts';
import { chart, MINUTES } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';

/**
 * In minutes. It appears in the headline's note and in the chart; in the list of venues a value
 * turns 'poor' only above 18 + 3 = 21.
 */
const TARGET = 18;
/** Minutes that each group of the menu usually takes. */
const USUAL = [21, 12, 9, 11, 6, 4];

export const speed: WidgetTemplate = {
  title: {
    ru: 'Скорость кухни',
    kk: 'Ас үй жылдамдығы',
    ky: 'Ашкананын ылдамдыгы',
    uz: 'Oshxona tezligi',
    en: 'Kitchen speed',
    tr: 'Mutfak hızı',
  },

  render({ trade, period, venues }, { t, whole }) {
    // The first day and the number of days together key the variation, so a week and a month that
    // begin on the same day get different medians.
    const first = period.days[0] ?? '';
    const minutes = t({ ru: 'мин', kk: 'мин', ky: 'мүн', uz: 'daq', en: 'min', tr: 'dk' });
    // Each venue varies the first entry of USUAL, 21 minutes, by its own `pointId`.
    const places = venues.map(({ name, pointId }) => ({
      name,
      value: (USUAL[0] ?? 0) * jitter(0.2, 'speed', pointId, first, period.days.length),
    }));
    const kinds = trade.groups.map(({ id, name }, index) => {
      // Groups beyond the six in USUAL start from 10 minutes.
      const median =
        index === 0
          ? sum(places, ({ value }) => value) / places.length
          : (USUAL[index] ?? 10) * jitter(0.12, 'speed', id, first, period.days.length);
      // The interval is not symmetrical: a median of 20 gives a low of 14.4 and a high of about
      // 33, before `jitter` moves the latter.
      return {
        id,
        name,
        median,
        low: median * 0.72,
        high: median * jitter(0.12, 'tail', id, first) * 1.65,
      };
    });
    // Nothing is compared here: this is simply the first group, whose base is the highest in
    // USUAL. The chart marks the target on it alone.
    const [slowest] = kinds;
    return {
      background: 'porcelain-03',
      summary: hero(
        `${whole(slowest?.median ?? 0)} ${minutes}`,
        undefined,
        `${slowest && t(slowest.name)}: ${t({ ru: 'обычное время, цель', kk: 'әдеттегі уақыт, мақсат', ky: 'кадимки убакыт, максат', uz: 'odatdagi vaqt, maqsad', en: 'the usual time, target', tr: 'olağan süre, hedef' })} ${TARGET}`,
      ),
      picture: chart({
        kind: 'interval',
        title: t({
          ru: 'Минут до подачи',
          kk: 'Бергенге дейін минут',
          ky: 'Бергенге чейин мүнөт',
          uz: 'Tortilguncha daqiqa',
          en: 'Minutes to the table',
          tr: 'Servise kadar dakika',
        }),
        data: kinds.map(({ id, name, median, low, high }) => ({
          key: id,
          label: t(name),
          values: { median, low, high, target: id === slowest?.id ? TARGET : null },
        })),
        series: [{ id: 'median', label: minutes, field: 'median', format: MINUTES }],
        fields: { low: 'low', high: 'high', median: 'median', target: 'target' },
      }),
      details: section(
        t({
          ru: 'Горячее по точкам',
          kk: 'Ыстық тағам, нүктелер бойынша',
          ky: 'Ысык тамак, объекттер боюнча',
          uz: 'Issiq taom, nuqtalar boʻyicha',
          en: 'Mains by location',
          tr: 'Ana yemek, lokasyonlara göre',
        }),
        rows(
          places.map(({ name, value }) => ({
            name,
            value: `${whole(value)} ${minutes}`,
            tone: value > TARGET + 3 ? 'poor' : 'good',
          })),
        ),
      ),
    };
  },
};
