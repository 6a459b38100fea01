import { split, jitter } from '../../figures/random.ts';
import { sum } from '../../figures/venueDay.ts';
import { ofVenue } from '../compare.ts';
import { hero, rows, section } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

const SHOWN = 5;

export const staff: WidgetTemplate = {
  title: {
    ru: 'Кто продаёт лучше всех',
    kk: 'Кім жақсы сатады',
    ky: 'Ким жакшы сатат',
    uz: 'Kim eng yaxshi sotadi',
    en: 'Top of the team',
    tr: 'Ekibin en iyileri',
  },

  render(figures, { t, money, whole }) {
    const { period, venues } = figures;
    const people = venues
      .flatMap(({ name, pointId, staff: names }) => {
        const here = ofVenue(figures, pointId).days;
        const luck = names.map((person) => jitter(0.35, person, pointId, period.days[0] ?? ''));
        const checks = sum(here, ({ orders }) => orders.hall);
        const served = split(checks, luck);
        const usualBill = sum(here, ({ takings }) => takings.hall) / checks;
        return names.map((person, index) => ({
          person,
          venue: name,
          checks: served[index] ?? 0,
          bill: usualBill * jitter(0.11, 'bill', person, pointId, period.days[0] ?? ''),
        }));
      })
      .sort((a, b) => b.bill - a.bill);
    const [best] = people;
    return {
      background: 'porcelain-04',
      summary: hero(
        money(best?.bill ?? 0),
        undefined,
        `${best?.person}, ${best?.venue}: ${t(WORDS.bill).toLowerCase()}`,
      ),
      picture: html`<ul class="people">
        ${people.slice(0, SHOWN).map(({ person, venue, bill }, rank) => {
          const colour = `var(--pelmora-chart-${rank + 1})`;
          return html`<li>
            <i style="background:${colour}">${person.slice(0, 1)}</i>
            <span>${person}<small>${venue}</small></span>
            <b class="num">${money(bill)}</b>
          </li>`;
        })}
      </ul>`,
      details: section(
        t(WORDS.checks),
        rows(
          [...people]
            .sort((a, b) => b.checks - a.checks)
            .map(({ person, venue, checks, bill }) => ({
              name: person,
              note: `${venue}, ${money(bill)}`,
              value: whole(checks),
            })),
        ),
      ),
    };
  },
};
