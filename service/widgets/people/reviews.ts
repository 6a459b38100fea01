/*
 * Builds the reviews card without any stored reviews: the stars are generated for each venue day,
 * and the average, the star breakdown and the venue rows are all worked out from them. A quote is
 * shown only when a shown day of its venue has a review with the same number of stars, so quotes
 * do not contradict the breakdown. The page begins with one batch of quotes, and its button calls
 * the action below, which continues from the number already on the page.
 */
import type { Figures } from '../../figures/figures.ts';
import { jitter, seededRandom } from '../../figures/random.ts';
import { sum, type VenueDay } from '../../figures/venueDay.ts';
import type { Formatter } from '../../formatter.ts';
import { ofVenue, ratio } from '../compare.ts';
import { hero, rows, section } from '../components.ts';
import { html, Markup } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';
import { venueQuotes } from './quotes.ts';

const STARS = [5, 4, 3, 2, 1];
/** Of what a venue's rating lacks to five stars, the part that comes from reviews with 4, 3, 2 and 1 star. */
const LACKING = [0.5, 0.2, 0.12, 0.18];
/**
 * Shared by the details and the action, so the first batch and the later ones have the same size.
 */
const PAGE = 3;

/**
 * The added 1 keeps a quiet day from having no reviews, which also gives averages something to
 * divide by. With 500 guests and a jitter factor of 1 this is 2 + 1 = 3.
 */
export const reviewCount = ({ venue, day, guests }: VenueDay) =>
  Math.round(guests * 0.004 * jitter(0.8, 'reviews', venue.pointId, day)) + 1;

/** The stars of each of a day's reviews; every rating and count is made from these. */
function reviewStars(sold: VenueDay): number[] {
  const { pointId, rating } = sold.venue;
  // The length has to come from reviewCount, because averageStars divides the sum of these stars
  // by that same count.
  return Array.from({ length: reviewCount(sold) }, (_, index) => {
    let luck = seededRandom('stars', pointId, sold.day, index);
    // The callback uses up luck as it goes, so the order of LACKING matters. A rating of 4.6 lacks
    // 0.4, which makes the steps 0.2, 0.04, 0.016 and 0.018; a luck of 0.22 survives the first,
    // falls below zero at the second and gives 3 stars. Dividing by place + 1 makes up for a lower
    // review costing more stars, so the mean loss stays near what the rating lacks.
    const lost = LACKING.findIndex((part, place) => {
      luck -= ((5 - rating) * part) / (place + 1);
      return luck < 0;
    });
    // No place found means that luck outlasted all four steps, which is a full five stars.
    return lost < 0 ? 5 : 4 - lost;
  });
}

/** The mean of the stars in these days' reviews. */
export const averageStars = (days: VenueDay[]) =>
  ratio(days, (day) => sum(reviewStars(day), (stars) => stars), reviewCount);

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
    const reviewed = figures.days.flatMap(reviewStars);
    const own = quotesOf(figures);
    return {
      background: 'porcelain-05',
      summary: hero(
        `${decimal(averageStars(figures.days))} ★`,
        undefined,
        `${t({ ru: 'новых отзывов', kk: 'жаңа пікір', ky: 'жаңы пикир', uz: 'yangi sharh', en: 'new reviews', tr: 'yeni yorum' })}: ${whole(reviewed.length)}`,
      ),
      picture: html`${rows(
          STARS.map((stars) => {
            const count = reviewed.filter((given) => given === stars).length;
            return {
              name: '★'.repeat(stars),
              value: whole(count),
              share: count / reviewed.length,
              tone: 'warn',
            };
          }),
        )}
        <div class="quotes">${quotes(own.slice(0, 1), formatter)}</div>`,
      details: html`${section(
        t(WORDS.byVenue),
        rows(
          figures.venues.map(({ name, pointId }) => {
            const here = ofVenue(figures, pointId).days;
            return {
              name,
              note: whole(sum(here, reviewCount)),
              value: `${decimal(averageStars(here))} ★`,
            };
          }),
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
        html`<div class="quotes">${quotes(own.slice(0, PAGE), formatter)}</div>
          <button class="more" ${own.length > PAGE ? '' : 'hidden'}>
            ${t({ ru: 'Ещё отзывы', kk: 'Тағы пікірлер', ky: 'Дагы пикирлер', uz: 'Yana sharhlar', en: 'More reviews', tr: 'Daha fazla yorum' })}
          </button>
          <script>
            ${new Markup(MORE_SCRIPT)};
          </script>`,
      )}`,
    };
  },

  actions: {
    // With 7 quotes, from = 3 returns three more and last is false; from = 6 returns the seventh
    // and last is true. A start past the end gives empty html and last true.
    reviews: (payload, figures, formatter) => {
      const from = payload.number('from');
      // The list is rebuilt on each call, so from only fits if the figures yield the same quotes
      // in the same order as the page did.
      const own = quotesOf(figures);
      const more = quotes(own.slice(from, from + PAGE), formatter);
      return {
        html: more.map(({ text }) => text).join(''),
        last: from + more.length >= own.length,
      };
    },
  },
};

/** The quoted reviews that are among those of the shown venues and days. */
export const quotesOf = ({ trade, days }: Figures) =>
  venueQuotes(trade).filter(({ venue, stars }) =>
    days.some((sold) => sold.venue === venue && reviewStars(sold).includes(stars)),
  );

function quotes(shown: ReturnType<typeof quotesOf>, { t }: Formatter): Markup[] {
  return shown.map(
    ({ stars, author, text, venue }) =>
      html`<blockquote>
        <p>${t(text)}</p>
        <footer>${'★'.repeat(stars)} ${author}, ${venue.name}</footer>
      </blockquote>`,
  );
}
