/*
 * Splits the guests of the period into new and returning ones and shows the two shares as a waffle
 * chart with a key beside it. The details give the share of new guests at each venue. Only the
 * total and the new guests are summed from the days; the returning ones are what remains.
 */
import { sum } from '../../figures/venueDay.ts';
import { chart, COUNT } from '../chart.ts';
import { comparedWith, growth, ofVenue } from '../compare.ts';
import { change, hero, rows, section } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';

export const guests: WidgetTemplate = {
  title: {
    ru: 'Новые и постоянные гости',
    kk: 'Жаңа және тұрақты қонақтар',
    ky: 'Жаңы жана туруктуу коноктор',
    uz: 'Yangi va doimiy mehmonlar',
    en: 'New and returning guests',
    tr: 'Yeni ve sadık misafirler',
  },

  render(figures, formatter) {
    const { t, whole, percent } = formatter;
    const all = sum(figures.days, (day) => day.guests);
    const fresh = sum(figures.days, (day) => day.newGuests);
    const newWord = t({ ru: 'Новые', kk: 'Жаңа', ky: 'Жаңы', uz: 'Yangi', en: 'New', tr: 'Yeni' });
    const oldWord = t({
      ru: 'Постоянные',
      kk: 'Тұрақты',
      ky: 'Туруктуу',
      uz: 'Doimiy',
      en: 'Returning',
      tr: 'Sadık',
    });
    // Taking the difference makes the parts add up to the total: 200 guests with 50 new leave 150,
    // or 75% and 25%. The order matters too: the key colours its entries by index, and its style
    // stacks them from the bottom, like the cells of the chart.
    const parts = [
      { id: 'old', name: oldWord, value: all - fresh },
      { id: 'new', name: newWord, value: fresh },
    ];
    return {
      background: 'porcelain-02',
      summary: hero(
        whole(all),
        change(
          growth(figures, (day) => day.guests),
          formatter,
        ),
        t(comparedWith(figures)),
      ),
      picture: html`<div class="beside">
        ${chart({
          kind: 'waffle',
          title: t(figures.trade.guests),
          data: parts.map(({ id, name, value }) => ({ key: id, label: name, values: { value } })),
          series: [{ id: 'value', label: t(figures.trade.guests), field: 'value', format: COUNT }],
        })}
        <ul class="key">
          ${parts.map(
            ({ name, value }, index) =>
              html`<li style="--tone:var(--pelmora-chart-${index + 1})">
                <span class="label">${name}</span><b class="num">${percent(value / all)}</b>
                <span class="label num">${whole(value)}</span>
              </li>`,
          )}
        </ul>
      </div>`,
      details: section(
        newWord,
        rows(
          figures.venues.map(({ name, pointId }) => {
            const here = ofVenue(figures, pointId).days;
            // Divides sums instead of averaging daily shares, so busy days weigh more: 10 of 100
            // and 10 of 20 give about 17%, not 30%.
            const share = sum(here, (day) => day.newGuests) / sum(here, (day) => day.guests);
            return { name, value: percent(share), share };
          }),
        ),
      ),
    };
  },
};
