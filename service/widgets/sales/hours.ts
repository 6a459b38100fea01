/*
 * Shows the average number of checks and revenue for each hour. The totals from byHour are divided
 * by the number of days it counted for that hour, so hours seen on fewer days stay comparable. The
 * headline names the busiest hour, the picture shows checks and the details revenue.
 */
import { chart, COUNT } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { byHour } from '../timeSeries.ts';
import { WORDS } from '../words.ts';

export const hours: WidgetTemplate = {
  title: {
    ru: 'Загрузка по часам',
    kk: 'Сағат бойынша жүктеме',
    ky: 'Саат боюнча жүктөм',
    uz: 'Soatlar boʻyicha yuklama',
    en: 'Busy hours',
    tr: 'Saatlere göre yoğunluk',
  },

  render({ days, period }, { t, whole, money }) {
    // Today is not over: its evening counts in no average yet.
    const hourly = byHour(days).map(({ hour, checks, revenue, days: seen }) => ({
      hour,
      checks: Math.round(checks / seen),
      revenue: revenue / seen,
    }));
    // Compares the rounded averages, and on a tie the earlier entry stays: 19.6 and 20.4 both
    // count as 20. There is no start value, so hourly needs at least one entry.
    const peak = hourly.reduce((best, one) => (one.checks > best.checks ? one : best));
    // The remainder wraps the end past midnight: hour 23 reads 23:00–0:00.
    const spanOf = (hour: number) => `${hour}:00–${(hour + 1) % 24}:00`;
    return {
      background: 'porcelain-02',
      summary: hero(
        spanOf(peak.hour),
        undefined,
        `${t({ ru: 'самый занятый час, чеков', kk: 'ең қарбалас сағат, чек', ky: 'эң бош эмес саат, чек', uz: 'eng band soat, cheklar', en: 'the busiest hour, checks', tr: 'en yoğun saat, fiş' })}: ${whole(peak.checks)}`,
      ),
      picture: chart({
        kind: 'bar',
        size: 'compact',
        title: t(WORDS.checks),
        data: hourly.map(({ hour, checks }) => ({
          key: `h${hour}`,
          label: `${hour}:00`,
          values: { checks },
        })),
        series: [{ id: 'checks', label: t(WORDS.checks), field: 'checks', format: COUNT }],
      }),
      details: section(
        period.days.length === 1
          ? t(WORDS.revenue)
          : t({
              ru: 'Выручка в среднем за день',
              kk: 'Күніне орташа түсім',
              ky: 'Күнүнө орточо киреше',
              uz: 'Kuniga oʻrtacha tushum',
              en: 'Revenue on an average day',
              tr: 'Günlük ortalama ciro',
            }),
        rows(
          hourly.map(({ hour, revenue }) => ({
            name: spanOf(hour),
            value: money(revenue),
            share: revenue / Math.max(...hourly.map((one) => one.revenue)),
          })),
        ),
      ),
    };
  },
};
