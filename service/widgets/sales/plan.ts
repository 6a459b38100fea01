/*
 * Compares revenue with the plan, for each venue and overall. The venue rows are worked out once
 * and feed the totals, the bullet chart and the ranked list. The result has a theme with compact
 * and details blocks instead of a background and a summary, which is what leads the renderer to
 * treat it as a kit card.
 */
import { sum } from '../../figures/venueDay.ts';
import { TENGE } from '../chart.ts';
import { ofVenue } from '../compare.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

export const plan: WidgetTemplate = {
  title: {
    ru: 'Выполнение плана',
    kk: 'Жоспардың орындалуы',
    ky: 'Пландын аткарылышы',
    uz: 'Reja bajarilishi',
    en: 'Plan',
    tr: 'Plan gerçekleşmesi',
  },

  render(figures, { t, money, percent, change }) {
    const venueRows = figures.venues.map(({ name, pointId }) => {
      const here = ofVenue(figures, pointId).days;
      const taken = sum(here, (day) => day.revenue);
      // Both sums cover the same days, so a part of a period is measured against the plan for that
      // part alone. The chart's upper end is set at 1.15 of planned: 1,000 gives 1,150.
      return { name, pointId, taken, planned: sum(here, (day) => day.plan) };
    });
    // The overall percentage divides the sums and does not average the venues' percentages: 50 of
    // 100 and 900 of 900 make 950 of 1,000, so 95%, where the average would be 75%.
    const taken = sum(venueRows, (row) => row.taken);
    const planned = sum(venueRows, (row) => row.planned);
    const planWord = t({
      ru: 'План',
      kk: 'Жоспар',
      ky: 'План',
      uz: 'Reja',
      en: 'Plan',
      tr: 'Plan',
    });
    // The list in the details sorts a copy by taken / planned, leaving the chart in the order of
    // the venues. It shows the distance from the plan, so 900 taken of 1,000 planned appears as a
    // change of -0.1.
    return {
      theme: 'aurora',
      compact: [
        {
          id: 'done',
          type: 'hero',
          metricId: 'done',
          label: t({
            ru: 'Готово',
            kk: 'Дайын',
            ky: 'Даяр',
            uz: 'Bajarildi',
            en: 'Reached',
            tr: 'Ulaşılan',
          }),
          value: { value: percent(taken / planned) },
        },
        {
          id: 'sums',
          type: 'metric-grid',
          items: [
            { metricId: 'taken', label: t(WORDS.revenue), value: { value: money(taken) } },
            { metricId: 'planned', label: planWord, value: { value: money(planned) } },
          ],
        },
        {
          id: 'places',
          type: 'chart',
          chart: {
            version: 1,
            kind: 'bullet',
            size: 'compact',
            title: t(WORDS.byVenue),
            data: venueRows.map((row) => ({
              key: row.pointId,
              label: row.name,
              values: { taken: row.taken, planned: row.planned, most: row.planned * 1.15 },
            })),
            series: [{ id: 'taken', label: t(WORDS.revenue), field: 'taken', format: TENGE }],
            fields: { target: 'planned', max: 'most' },
          },
        },
      ],
      details: [
        {
          id: 'gaps',
          type: 'ranked-list',
          title: t({
            ru: 'Отклонение от плана',
            kk: 'Жоспардан ауытқу',
            ky: 'Пландан четтөө',
            uz: 'Rejadan farq',
            en: 'Against the plan',
            tr: 'Plandan sapma',
          }),
          items: [...venueRows]
            .sort((a, b) => b.taken / b.planned - a.taken / a.planned)
            .map((row) => ({
              label: row.name,
              secondary: `${money(row.taken)} / ${money(row.planned)}`,
              value: { value: change(row.taken / row.planned - 1) },
            })),
        },
      ],
    };
  },
};
