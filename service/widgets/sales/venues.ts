/*
 * Ranks the venues by revenue and shows the ranking three ways: the leader in the hero, a chart of
 * all of them, and a list of their checks. The rows are computed and sorted once, and each part of
 * the card reads from that one array.
 */
import { sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import { growth, ofVenue, ratio } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

export const venues: WidgetTemplate = {
  title: {
    ru: 'Кто сколько продал',
    kk: 'Кім қанша сатты',
    ky: 'Ким канча сатты',
    uz: 'Kim qancha sotdi',
    en: 'Sales by location',
    tr: 'Lokasyon satışları',
  },

  render(figures, formatter) {
    const { t, money, whole } = formatter;
    // The list of checks keeps this order too, so it runs by revenue even where a lower venue had
    // more checks.
    const venueRows = figures.venues
      .map(({ name, pointId }) => {
        // Each row keeps its narrowed figures, which the leader's growth and the average bills
        // need later.
        const here = ofVenue(figures, pointId);
        return { name, pointId, here, taken: sum(here.days, (day) => day.revenue) };
      })
      .sort((a, b) => b.taken - a.taken);
    // Undefined when there are no venues: the hero's figure then falls back to 0 and its change is
    // left out.
    const [best] = venueRows;
    return {
      background: 'porcelain-06',
      summary: hero(
        money(best?.taken ?? 0),
        best &&
          change(
            growth(best.here, (day) => day.revenue),
            formatter,
          ),
        `${best?.name}: ${t({ ru: 'лучший результат', kk: 'үздік нәтиже', ky: 'эң мыкты жыйынтык', uz: 'eng yaxshi natija', en: 'the best result', tr: 'en iyi sonuç' })}`,
      ),
      picture: chart({
        kind: 'lollipop',
        title: t(WORDS.byVenue),
        showValues: true,
        data: venueRows.map(({ name, pointId, taken }) => ({
          key: pointId,
          label: name,
          values: { taken },
        })),
        series: [{ id: 'taken', label: t(WORDS.revenue), field: 'taken', format: TENGE }],
      }),
      details: section(
        t(WORDS.checks),
        rows(
          venueRows.map(({ name, here: { days } }) => ({
            name,
            note: `${t(WORDS.bill)}: ${money(
              ratio(
                days,
                (day) => day.revenue,
                (day) => day.checks,
              ),
            )}`,
            value: whole(sum(days, (day) => day.checks)),
          })),
        ),
      ),
    };
  },
};
