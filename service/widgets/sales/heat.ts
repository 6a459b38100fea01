/*
 * Draws a grid of average checks per hour, with venues as rows for a single day and weekdays as
 * rows otherwise. The cells are built once as a flat list; the chart takes them all, while the
 * headline and the busiest and quietest lists use only those with a value, sorted from high to
 * low.
 */
import { shift, weekday as weekdayOf } from '../../figures/period.ts';
import { chart, COUNT } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { byHour } from '../timeSeries.ts';
import { WORDS } from '../words.ts';

/**
 * Serves only to name weekdays: shifting it by 2 gives a Wednesday, which has to match the days
 * whose weekdayOf is 2. Another starting weekday would put the names on the wrong rows.
 */
const A_MONDAY = '2026-01-05';
const LISTED = 5;

export const heat: WidgetTemplate = {
  title: {
    ru: 'Карта занятости',
    kk: 'Қарбалас картасы',
    ky: 'Бош эмес убакыт картасы',
    uz: 'Bandlik xaritasi',
    en: 'When it gets busy',
    tr: 'Yoğunluk haritası',
  },

  render({ days, venues, period }, { t, whole, weekday }) {
    // The columns come from all the days together, so each row has the same hours even if one
    // venue or weekday has no sales in some of them.
    const open = byHour(days).map(({ hour }) => hour);
    // A single day is broken down by venue, a longer period by weekday.
    const lines =
      period.days.length === 1
        ? venues.map(({ name, pointId }) => ({
            name,
            days: days.filter(({ venue }) => venue.pointId === pointId),
          }))
        : [0, 1, 2, 3, 4, 5, 6].map((index) => ({
            name: weekday(shift(A_MONDAY, index)),
            days: days.filter(({ day }) => weekdayOf(day) === index),
          }));
    // The order is row by row, with open.length cells in each, and has to fit the columns and
    // rowLabels given to the chart.
    const cells = lines.flatMap(({ name, days: there }) => {
      const hourly = byHour(there);
      return open.map((hour) => {
        const sold = hourly.find((one) => one.hour === hour);
        // Averaged over the days counted for that hour: 90 checks over 4 days give 22.5, shown as
        // 23. An hour without data is null, not 0.
        const checks = sold ? Math.round(sold.checks / sold.days) : null;
        return { key: `${name} ${hour}`, label: `${name}, ${hour}:00`, checks };
      });
    });
    // Dropping the nulls keeps hours without data out of the quietest list.
    const known = cells
      .flatMap(({ label, checks }) => (checks === null ? [] : [{ label, checks }]))
      .sort((a, b) => b.checks - a.checks);
    const [peak] = known;
    // Both lists measure their shares against the same peak; the fallback to 1 avoids dividing by
    // zero when the peak is 0.
    const listOf = (some: typeof known) =>
      rows(
        some.map(({ label, checks }) => ({
          name: label,
          value: whole(checks),
          share: checks / (peak?.checks || 1),
        })),
      );
    return {
      background: 'aurora-05',
      summary: hero(
        whole(peak?.checks ?? 0),
        undefined,
        `${t({ ru: 'чеки за час', kk: 'чек бір сағатта', ky: 'чек бир саатта', uz: 'chek bir soatda', en: 'checks in an hour', tr: 'fiş, bir saatte' })}: ${peak?.label}`,
      ),
      picture: chart({
        kind: 'heatmap',
        title: t(WORDS.checks),
        data: cells.map(({ key, label, checks }) => ({ key, label, values: { checks } })),
        series: [{ id: 'checks', label: t(WORDS.checks), field: 'checks', format: COUNT }],
        matrix: {
          columns: open.length,
          columnLabels: open.map((hour) => String(hour)),
          rowLabels: lines.map(({ name }) => name),
        },
      }),
      details: html`${section(
        t({
          ru: 'Самые занятые',
          kk: 'Ең қарбалас',
          ky: 'Эң бош эмес',
          uz: 'Eng band',
          en: 'The busiest hours',
          tr: 'En yoğun saatler',
        }),
        listOf(known.slice(0, LISTED)),
      )}${section(
        t({
          ru: 'Самые спокойные',
          kk: 'Ең тыныш',
          ky: 'Эң тынч',
          uz: 'Eng tinch',
          en: 'The quietest hours',
          tr: 'En sakin saatler',
        }),
        listOf(known.slice(-LISTED).reverse()),
      )}`,
    };
  },
};
