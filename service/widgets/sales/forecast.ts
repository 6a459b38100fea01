import { shift, type Day } from '../../figures/period.ts';
import { expectedRevenue, sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

/** How far off a forecast may be, more with each day ahead. */
const FIRST_DOUBT = 0.06;
const DAILY_DOUBT = 0.015;

export const forecast: Drawing = {
  title: {
    ru: 'Прогноз на неделю',
    kk: 'Апталық болжам',
    ky: 'Жумалык болжол',
    uz: 'Haftalik prognoz',
    en: 'The week ahead',
    tr: 'Haftalık tahmin',
  },

  draw({ trade, venues, period }, { t, money, longWeekday, weekday }) {
    const last: Day = period.spans.at(-1)?.day ?? '';
    const coming = Array.from({ length: 7 }, (_, place) => {
      const day = shift(last, place + 1);
      const expected = sum(venues, (venue) => expectedRevenue(trade, venue, day));
      const doubt = FIRST_DOUBT + DAILY_DOUBT * place;
      return { day, expected, low: expected * (1 - doubt), high: expected * (1 + doubt) };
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
