/*
 * Draws the sample report's slides as HTML strings: a dark summary over a mosaic, a light column
 * chart and a light list of dishes. `deckSlides` returns them in page order, and both the deck
 * card's thumbnails and the story viewer place that result in their own markup. The parts of a
 * slide go through `staged`, whose order number decides when they rise.
 */
import { WORDMARK_PATH } from '../../../../lib/pages/wordmarkPath';
import { bindText } from '../../runtime/bindText';
import { each } from '../../runtime/dom';
import { text } from '../../runtime/page';

/** The sample report has five pages, of which the first three are ever shown. */
export const DECK_PAGES = 5;

/**
 * Points and fill of each polygon, in the units of the 402 by 330 view box. Neighbours repeat each
 * other's corners, such as 205,105, so a corner must be moved in all of them or a gap opens.
 */
const MOSAIC = [
  ['0,0 130,0 70,120 0,90', '#3a3c44'],
  ['130,0 270,0 205,105', '#8d7136'],
  ['130,0 205,105 70,120', '#565862'],
  ['270,0 402,0 402,80 325,135', '#2e3037'],
  ['270,0 325,135 205,105', '#c9a24e'],
  ['0,90 70,120 110,235 0,250', '#6b6d77'],
  ['70,120 205,105 110,235', '#e2bf6c'],
  ['205,105 255,240 110,235', '#474952'],
  ['205,105 325,135 255,240', '#f1d692'],
  ['325,135 402,80 402,260 255,240', '#7b7d87'],
  ['0,250 110,235 190,330 0,330', '#9a7b39'],
  ['110,235 255,240 402,260 402,330 190,330', '#383a42'],
];
const COLUMNS = [
  [310, 32],
  [640, 66],
  [960, 100],
];
/**
 * The second number is the bar's width in percent of the largest value, written by hand: 142 of
 * 186 is about 76. Change both together.
 */
const DISHES = [
  [186, 100],
  [142, 76],
  [98, 53],
];

/** An element that rises into place, after those of a lower order. */
const staged = (order: number, look: string, content: string) =>
  `<div class="staged ${look}" style="--order:${order}">${content}</div>`;

function summarySlide(): string {
  // The figure's caption has the same key with a "t" added: wn.st1.k1 is followed by wn.st1.k1t.
  const figure = (key: string) => `<div><b>${text(key)}</b>${text(`${key}t`)}</div>`;
  return `
    <div class="slide dark">
      <svg class="mosaic" viewBox="0 0 402 330">${each(MOSAIC, ([points, fill]) => `<polygon points="${points}" fill="${fill}"/>`)}</svg>
      ${staged(0, 'kicker', text('wn.st1.kicker'))}
      ${staged(1, 'slide-title', text('wn.st1.title'))}
      ${staged(2, 'slide-text', bindText(text('wn.st1.text')))}
      ${staged(3, 'figure-card', `${text('wn.st1.card')}<div><b>${text('wn.st1.num')}</b> ${text('wn.st1.unit')}</div>${text('wn.st1.checks')}`)}
      ${staged(4, 'figures', figure('wn.st1.k1') + figure('wn.st1.k2'))}
      <footer><svg width="85" height="11" viewBox="0 0 481 62"><path d="${WORDMARK_PATH}" fill="#fff"/></svg>${text('wn.st1.date')}</footer>
    </div>`;
}

/**
 * `page` picks the texts and is printed in the footer: 2 reads wn.st2.title and shows 2/5. Orders
 * 0 and 1 are taken by the title and subtitle, which the orders inside `body` have to allow for.
 */
function lightSlide(page: number, body: string): string {
  return `
    <div class="slide light">
      ${staged(0, 'slide-title', text(`wn.st${page}.title`))}
      ${staged(1, 'slide-text', text(`wn.st${page}.sub`))}
      ${body}
      <footer><span>${text('wn.st.footer')}</span>${page}/${DECK_PAGES}</footer>
    </div>`;
}

export function deckSlides(): string[] {
  // Text keys count from 1 but orders from 0, so the first column has order 0 and the label
  // wn.st2.b1.
  const columns = each(
    COLUMNS,
    ([value, share], index) =>
      `<div><b>${value}</b><i style="--order:${index};--share:${share}"></i>${text(`wn.st2.b${index + 1}`)}</div>`,
  );
  const dishes = each(DISHES, ([value, share], index) =>
    staged(
      index + 1,
      'dish',
      `${text(`wn.st3.r${index + 1}`)}<b>${value} ${text('wn.st3.unit')}</b><i style="width:${share}%"></i>`,
    ),
  );
  return [
    summarySlide(),
    lightSlide(
      2,
      staged(1, 'columns', columns) + staged(4, 'slide-note', bindText(text('wn.st2.note'))),
    ),
    lightSlide(3, `<div class="dishes">${dishes}</div>`),
  ];
}
