/*
 * Forecasts revenue for the seven days that follow the period. Each day's expected sum is added up
 * over the shown venues and given a low and a high bound; the headline takes the first day, while
 * the chart and the details go through all seven.
 */
import { shift, type Day } from '../../figures/period.ts';
import { expectedRevenue, sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

/** The forecast's margin of error, which grows with each day ahead. */
const BASE_ERROR = 0.06;
/**
 * Added once for each day after the first: the margin is 0.06 on the first day and 0.06 + 6 ×
 * 0.015 = 0.15 on the seventh, where an expected 1,000,000 ranges from 850,000 to 1,150,000.
 */
const DAILY_ERROR = 0.015;

export const forecast: WidgetTemplate = {
  title: {
    ru: 'Прогноз на неделю',
    kk: 'Апталық болжам',
    ky: 'Апталык болжол',
    uz: 'Haftalik prognoz',
    en: 'The week ahead',
    tr: 'Haftalık tahmin',
  },

  render({ trade, venues, period }, { t, money, longWeekday, weekday }) {
    const last: Day = period.spans.at(-1)?.day ?? '';
    const coming = Array.from({ length: 7 }, (_, index) => {
      // The + 1 starts the forecast on the day after the last span, so that day itself is not
      // forecast.
      const day = shift(last, index + 1);
      const expected = sum(venues, (venue) => expectedRevenue(trade, venue, day));
      const margin = BASE_ERROR + DAILY_ERROR * index;
      return { day, expected, low: expected * (1 - margin), high: expected * (1 + margin) };
    });
    const [next] = coming;
    return {
      background: 'aurora-02',
      summary: hero(
        money(next?.expected ?? 0),
        undefined,
        `${t({ ru: 'ждём на следующий день', kk: 'келесі күнге күтеміз', ky: 'кийинки күнгө күтөбүз', uz: 'ertangi kunga kutamiz', en: 'expected the next day', tr: 'ertesi gün bekleniyor' })}, ${longWeekday(next?.day ?? last)}`,
      ),
      picture: chart({
        kind: 'line',
        size: 'compact',
        title: t(WORDS.revenue),
        data: coming.map(({ day, expected, low, high }) => ({
          key: day,
          label: weekday(day),
          values: { expected, low, high },
        })),
        series: [{ id: 'expected', label: t(WORDS.revenue), field: 'expected', format: TENGE }],
        fields: { low: 'low', high: 'high' },
      }),
      details: section(
        t(WORDS.revenue),
        rows(
          coming.map(({ day, expected, low, high }) => ({
            name: longWeekday(day),
            note: `${money(low)} – ${money(high)}`,
            value: money(expected),
          })),
        ),
      ),
    };
  },
};
