/*
 * Renders the staff ranking from a single call to sellers. The first person fills the headline and
 * the first few the picture, both by average check, while the details list everybody again, sorted
 * by number of checks on a copy.
 */
import { hero, rows, section } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';
import { sellers } from './sellers.ts';

/**
 * Also limits the chart colours in use: rank runs from 0 to 4, so the badges take colours 1 to 5.
 */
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
    const people = sellers(figures);
    // Taking the first entry is right only because sellers returns the highest average check
    // first.
    const [best] = people;
    return {
      background: 'porcelain-04',
      summary: hero(
        money(best?.bill ?? 0),
        undefined,
        `${best?.person}, ${best?.venue.name}: ${t(WORDS.bill).toLowerCase()}`,
      ),
      picture: html`<ul class="people">
        ${people.slice(0, SHOWN).map(({ person, venue, bill }, rank) => {
          const colour = `var(--pelmora-chart-${rank + 1})`;
          return html`<li>
            <i style="background:${colour}">${person.slice(0, 1)}</i>
            <span>${person}<small>${venue.name}</small></span>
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
              note: `${venue.name}, ${money(bill)}`,
              value: whole(checks),
            })),
        ),
      ),
    };
  },
};
