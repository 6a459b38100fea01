/*
 * Derives delivery times and lateness from the delivery orders of each venue day and shows the
 * average, its course over the period and a row per venue. The per-day functions return totals for
 * a day, not averages, and ratio sets them against the order count, so the headline, the chart and
 * the rows share one calculation. An order takes 49 minutes less 2.6 for each rating point before
 * jitter, so 37.3 at a rating of 4.5.
 */
import { jitter } from '../../figures/random.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import { chart, MINUTES } from '../chart.ts';
import { growthOf, ofVenue, ratio } from '../compare.ts';
import { change, hero, rows, section, tiles } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { byHour, timeBuckets } from '../timeSeries.ts';
import { WORDS } from '../words.ts';

/**
 * Both the count shown on the card and the divisor for the minutes and the late share.
 */
const orders = (day: VenueDay) => day.orders.delivery;

/** Minutes on the road of all deliveries of a day together. */
const minutes = (day: VenueDay) =>
  orders(day) * (49 - 2.6 * day.venue.rating) * jitter(0.14, 'road', day.venue.pointId, day.day);

/**
 * Around 9% of the orders, varied by jitter. The result isn't rounded, as it is only used as a
 * share of the orders.
 */
const late = (day: VenueDay) =>
  orders(day) * 0.09 * jitter(0.7, 'late', day.venue.pointId, day.day);

export const delivery: WidgetTemplate = {
  title: {
    ru: 'Доставка',
    kk: 'Жеткізу',
    ky: 'Жеткирүү',
    uz: 'Yetkazib berish',
    en: 'Delivery',
    tr: 'Teslimat',
  },

  render(figures, formatter) {
    const { t, whole, percent, weekday, date } = formatter;
    const { days, period } = figures;
    const average = ratio(days, minutes, orders);
    const unit = t({ ru: 'мин', kk: 'мин', ky: 'мүн', uz: 'daq', en: 'min', tr: 'dk' });
    // The scale for the hourly curve, needed only when the period is a single day.
    const busiest = Math.max(...byHour(days).map(({ checks }) => checks));
    // A single day has no daily course, so its hours are drawn by scaling the average: the busiest
    // hour gets 1.16 times as much and an hour without checks 0.82. An average of 40 thus runs
    // between 32.8 and 46.4. Longer periods use buckets, labelled by weekday up to seven days and
    // by date beyond that. A bucket without days gives null instead of a ratio over nothing.
    const line =
      period.days.length === 1
        ? byHour(days).map(({ hour, checks }) => ({
            key: `h${hour}`,
            label: `${hour}:00`,
            // Couriers are slowest when the kitchens are busiest.
            values: { minutes: average * (0.82 + (0.34 * checks) / busiest) },
          }))
        : timeBuckets(figures).map(({ start, days: sold }) => ({
            key: start,
            label: period.days.length <= 7 ? weekday(start) : date(start),
            values: { minutes: sold.length > 0 ? ratio(sold, minutes, orders) : null },
          }));
    return {
      background: 'porcelain-03',
      summary: hero(
        `${whole(average)} ${unit}`,
        change(growthOf(figures, minutes, orders), formatter, 'less'),
        t({
          ru: 'от заказа до двери',
          kk: 'тапсырыстан есікке дейін',
          ky: 'буйрутмадан эшикке чейин',
          uz: 'buyurtmadan eshikkacha',
          en: 'from order to door',
          tr: 'siparişten kapıya',
        }),
      ),
      picture: html`${chart({
        kind: 'area',
        size: 'compact',
        title: t({
          ru: 'Время доставки',
          kk: 'Жеткізу уақыты',
          ky: 'Жеткирүү убактысы',
          uz: 'Yetkazish vaqti',
          en: 'Delivery time',
          tr: 'Teslimat süresi',
        }),
        data: line,
        series: [
          { id: 'minutes', label: unit, field: 'minutes', format: MINUTES, tone: 'warning' },
        ],
      })}${tiles([
        { label: t(WORDS.orders), value: whole(sum(days, orders)) },
        {
          label: t({
            ru: 'Опоздали',
            kk: 'Кешікті',
            ky: 'Кечикти',
            uz: 'Kechikdi',
            en: 'Late',
            tr: 'Geciken',
          }),
          value: percent(ratio(days, late, orders)),
        },
      ])}`,
      details: section(
        t(WORDS.byVenue),
        rows(
          figures.venues.map(({ name, pointId }) => {
            // The count and the average of a row both come from these days, so they describe the
            // same orders.
            const here = ofVenue(figures, pointId).days;
            return {
              name,
              note: `${t(WORDS.orders)}: ${whole(sum(here, orders))}`,
              value: `${whole(ratio(here, minutes, orders))} ${unit}`,
            };
          }),
        ),
      ),
    };
  },
};
