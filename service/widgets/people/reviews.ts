import type { Figures } from '../../figures/figures.ts';
import { pick, split, jitter } from '../../figures/random.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Formatter } from '../../formatter.ts';
import { ofVenue, ratio } from '../compare.ts';
import { hero, rows, section } from '../components.ts';
import { html, Markup } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

const STARS = [5, 4, 3, 2, 1];
const STAR_WEIGHTS = [66, 19, 7, 3, 5];
const PAGE = 3;

export const reviewCount = ({ venue, day, guests }: VenueDay) =>
  Math.round(guests * 0.011 * jitter(0.8, 'reviews', venue.pointId, day)) + 1;

const rating = (day: VenueDay) => reviewCount(day) * day.venue.rating;

/** Loads the next quotes; an error shows on the button, and another press retries. */
const MORE_SCRIPT = `
document.querySelector('.more').onclick = async ({ target: button }) => {
  const shown = button.previousElementSibling;
  button.disabled = true;
  try {
    const { html, last } = await callAction('reviews', { from: shown.children.length });
    shown.insertAdjacentHTML('beforeend', html);
    button.hidden = last;
  } catch (error) {
    button.textContent = error.message;
  }
  button.disabled = false;
};`;

export const reviews: WidgetTemplate = {
  title: {
    ru: 'Отзывы',
    kk: 'Пікірлер',
    ky: 'Пикирлер',
    uz: 'Sharhlar',
    en: 'Reviews',
    tr: 'Yorumlar',
  },

  render(figures, formatter) {
    const { t, decimal, whole } = formatter;
    const all = sum(figures.days, reviewCount);
    const parts = split(all, STAR_WEIGHTS);
    return {
      background: 'porcelain-05',
      summary: hero(
        `${decimal(ratio(figures.days, rating, reviewCount))} ★`,
        undefined,
        `${t({ ru: 'новых отзывов', kk: 'жаңа пікір', ky: 'жаңы пикир', uz: 'yangi sharh', en: 'new reviews', tr: 'yeni yorum' })}: ${whole(all)}`,
      ),
      picture: html`${rows(
          STARS.slice(0, 3).map((stars, index) => ({
            name: '★'.repeat(stars),
            value: whole(parts[index] ?? 0),
            share: (parts[index] ?? 0) / all,
            tone: 'warn',
          })),
        )}
        <div class="quotes">${quotes(figures, formatter, 0).slice(0, 1)}</div>`,
      details: html`${section(
        t(WORDS.byVenue),
        rows(
          figures.venues.map(({ name, pointId, rating: value }) => ({
            name,
            note: whole(sum(ofVenue(figures, pointId).days, reviewCount)),
            value: `${decimal(value)} ★`,
          })),
        ),
      )}${section(
        t({
          ru: 'Что пишут',
          kk: 'Не жазады',
          ky: 'Эмне жазышат',
          uz: 'Nima yozishmoqda',
          en: 'What they write',
          tr: 'Neler yazıyorlar',
        }),
        html`<div class="quotes">${quotes(figures, formatter, 0)}</div>
          <button class="more">
            ${t({ ru: 'Ещё отзывы', kk: 'Тағы пікірлер', ky: 'Дагы пикирлер', uz: 'Yana sharhlar', en: 'More reviews', tr: 'Daha fazla yorum' })}
          </button>
          <script>
            ${new Markup(MORE_SCRIPT)};
          </script>`,
      )}`,
    };
  },

  actions: {
    reviews: (payload, figures, formatter) => {
      const from = payload.number('from');
      const more = quotes(figures, formatter, from);
      return {
        html: more.map(({ text }) => text).join(''),
        last: from + more.length >= figures.trade.quotes.length,
      };
    },
  },
};

function quotes({ trade, venues }: Figures, { t }: Formatter, from: number): Markup[] {
  return trade.quotes.slice(from, from + PAGE).map(({ stars, author, text }) => {
    const venue = pick(venues, 'quote', author).name;
    return html`<blockquote>
      <p>${t(text)}</p>
      <footer>${'★'.repeat(stars)} ${author}, ${venue}</footer>
    </blockquote>`;
  });
}
