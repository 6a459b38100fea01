/*
 * Draws one card for all venues together: a total with its change, a timeline, three tiles and a
 * list by venue. `render` sums the period's days first, and the two totals are then reused below
 * for the average bill and for each venue's share. The list narrows the figures to one venue at a
 * time with `ofVenue`, so the `growth` that serves the whole network also serves each row.
 */
import { sum } from '../../figures/venueDay.ts';
import { chart } from '../chart.ts';
import { comparedWith, growth, growthOf, ofVenue } from '../compare.ts';
import { change, hero, rows, section, tiles } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { timeline, timelineSeries } from '../timeSeries.ts';
import { WORDS } from '../words.ts';

export const revenue: WidgetTemplate = {
  title: {
    ru: 'Выручка сети',
    kk: 'Желінің түсімі',
    ky: 'Тармактын кирешеси',
    uz: 'Tarmoq tushumi',
    en: 'Revenue',
    tr: 'Toplam ciro',
  },

  render(figures, formatter) {
    const { t, money, whole } = formatter;
    const { days, venues } = figures;
    const taken = sum(days, (day) => day.revenue);
    // Dividing totals weighs each day by its checks: 900 from 3 checks and 100 from 1 give 1000 /
    // 4 = 250, while averaging the daily bills, 300 and 100, would give 200.
    const checks = sum(days, (day) => day.checks);
    return {
      background: 'aurora-04',
      summary: hero(
        money(taken),
        change(
          growth(figures, (day) => day.revenue),
          formatter,
        ),
        t(comparedWith(figures)),
      ),
      picture: html`${chart({
        kind: 'area',
        title: t(WORDS.revenue),
        size: 'compact',
        data: timeline(figures, formatter, (sold) => sold.revenue),
        series: timelineSeries(figures, formatter, WORDS.revenue),
      })}${tiles([
        {
          label: t(WORDS.checks),
          value: whole(checks),
          change: change(
            growth(figures, (day) => day.checks),
            formatter,
          ),
        },
        {
          label: t(WORDS.bill),
          value: money(taken / checks),
          change: change(
            growthOf(
              figures,
              (day) => day.revenue,
              (day) => day.checks,
            ),
            formatter,
          ),
        },
        {
          label: t(figures.trade.guests),
          value: whole(sum(days, (day) => day.guests)),
          change: change(
            growth(figures, (day) => day.guests),
            formatter,
          ),
        },
      ])}`,
      details: section(
        t(WORDS.byVenue),
        rows(
          venues
            .map(({ name, pointId }) => {
              // The narrowed figures travel with the row, because its growth is worked out only
              // after the sort.
              const here = ofVenue(figures, pointId);
              // `value` stays a number until the rows are sorted and the shares taken: 300 out of
              // 1200 is a share of 0.25.
              return { name, here, value: sum(here.days, (day) => day.revenue) };
            })
            .sort((a, b) => b.value - a.value)
            .map(({ name, here, value }) => ({
              name,
              note: formatter.change(growth(here, (day) => day.revenue)),
              value: money(value),
              share: value / taken,
            })),
        ),
      ),
    };
  },
};
