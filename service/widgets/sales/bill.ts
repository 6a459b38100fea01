/*
 * Renders the average check as revenue over checks, for the whole period, along the timeline and
 * for each venue.
 */
import { chart } from '../chart.ts';
import { comparedWith, growthOf, ofVenue, ratio } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { timeline, timelineSeries } from '../timeSeries.ts';
import { WORDS } from '../words.ts';

/**
 * This and checks are passed as a pair to ratio and growthOf, so a value and its change rest on
 * the same quotient.
 */
const revenue = (day: { revenue: number }) => day.revenue;
const checks = (day: { checks: number }) => day.checks;

export const bill: WidgetTemplate = {
  title: WORDS.bill,

  render(figures, formatter) {
    const { t, money } = formatter;
    return {
      background: 'porcelain-03',
      summary: hero(
        money(ratio(figures.days, revenue, checks)),
        change(growthOf(figures, revenue, checks), formatter),
        t(comparedWith(figures)),
      ),
      picture: chart({
        kind: 'line',
        size: 'compact',
        title: t(WORDS.bill),
        data: timeline(figures, formatter, (sold) => Math.round(sold.revenue / (sold.checks || 1))),
        series: timelineSeries(figures, formatter, WORDS.bill, 'positive'),
      }),
      details: section(
        t(WORDS.byVenue),
        rows(
          figures.venues
            .map(({ name, pointId }) => {
              // The whole result is kept, not just its days, because growthOf takes figures.
              const here = ofVenue(figures, pointId);
              // Stays a number until the venues are sorted, since the sort subtracts; money is
              // applied afterwards.
              const value = ratio(here.days, revenue, checks);
              return { name, value, changed: growthOf(here, revenue, checks) };
            })
            .sort((a, b) => b.value - a.value)
            .map(({ name, value, changed }) => ({
              name,
              note: formatter.change(changed),
              value: money(value),
            })),
        ),
      ),
    };
  },
};
