import { split, swing } from '../../figures/chance.ts';
import { sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import { ofVenue } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

const SHOWN = 8;

export const staff: Drawing = {
  title:
    'Кто продаёт лучше всех | Кім жақсы сатады | Ким жакшы сатат | Kim eng yaxshi sotadi | Top of the team | Ekibin en iyileri',

  draw(figures, { t, money, whole }) {
    const { period, venues } = figures;
    const people = venues
      .flatMap(({ name, pointId, staff: names }) => {
        const here = ofVenue(figures, pointId).days;
        const luck = names.map((person) => swing(0.35, person, pointId, period.days[0] ?? ''));
        const served = split(
          sum(here, ({ orders }) => orders.hall),
          luck,
        );
        const billOf =
          sum(here, ({ takings }) => takings.hall) / sum(here, ({ orders }) => orders.hall);
        return names.map((person, place) => ({
          person,
          place: name,
          checks: served[place] ?? 0,
          bill: billOf * swing(0.11, 'bill', person, pointId, period.days[0] ?? ''),
        }));
      })
      .sort((a, b) => b.bill - a.bill);
    const [best] = people;
    return {
      background: 'porcelain-04',
      summary: hero(
        money(best?.bill ?? 0),
        undefined,
        `${best?.person}, ${best?.place}: ${t(WORDS.bill).toLowerCase()}`,
      ),
      picture: chart({
        kind: 'lollipop',
        showValues: true,
        title: t(WORDS.bill),
        data: people.slice(0, SHOWN).map(({ person, place, bill }) => ({
          key: `${person} ${place}`,
          label: `${person}, ${place}`,
          values: { bill: Math.round(bill) },
        })),
        series: [{ id: 'bill', label: t(WORDS.bill), field: 'bill', format: TENGE }],
      }),
      details: section(
        t(WORDS.checks),
        rows(
          [...people]
            .sort((a, b) => b.checks - a.checks)
            .map(({ person, place, checks, bill }) => ({
              name: person,
              note: `${place}, ${money(bill)}`,
              value: whole(checks),
            })),
        ),
      ),
    };
  },
};
