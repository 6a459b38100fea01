/*
 * Decides whether a widget has more to show and, in detail presentation, adapts its card to the
 * whole screen. The reporter calls `prepareDetail` on load and again before it reports readiness,
 * so the bleed and the layers first look for their own traces and skip what is done.
 */
import { isDarkCard } from './darkCard';

const DETAILS = '.widget-details, .card > .details, .card .details#widget-details';
const INNER = '.widget-details-inner, .details-inner';
const OLD_SHELVES = '.widget-disclosure, button.shelf';

/** Whether opening the widget shows more of it. */
export function hasDetails(): boolean {
  return [...document.querySelectorAll(DETAILS)].some((block) => {
    // Without an inner holder the block itself is judged. An element child counts even when empty;
    // whitespace alone does not.
    const holder = block.querySelector(INNER) ?? block;
    return holder.childElementCount > 0 || Boolean(holder.textContent?.trim());
  });
}

/** Gives an opened widget the whole screen: its surface under the status bar, its details unfolded. */
export function prepareDetail(): void {
  const card = document.querySelector('.content')?.firstElementChild;
  const isDetail = document.documentElement.dataset.pelmoraPresentation === 'detail';
  if (isDetail && card) {
    bleedUnderStatusBar(card);
    if (isDarkCard(card)) addLayer(card, 'pelmora-detail-background-base');
    addLayer(card, 'pelmora-detail-background-mirror');
    for (const block of document.querySelectorAll(DETAILS)) {
      block.removeAttribute('hidden');
      block.closest('.card')?.classList.add('expanded');
    }
    window.__pelmoraKeepOut?.run();
  }
  // This runs in every presentation, even when there is no card.
  for (const shelf of document.querySelectorAll(OLD_SHELVES)) {
    shelf.setAttribute('aria-hidden', 'true');
  }
}

function bleedUnderStatusBar(card: Element) {
  const body = card.querySelector<HTMLElement>(':scope > .widget-body');
  // The padding is measured before the class goes on, and the class then keeps a later pass from
  // measuring again.
  if (!body || body.classList.contains('pelmora-detail-safe-area-bleed')) return;
  const padding = getComputedStyle(body).paddingTop || '0px';
  body.style.setProperty('--pelmora-widget-body-padding-top', padding);
  body.classList.add('pelmora-detail-safe-area-bleed');
}

function addLayer(card: Element, name: string) {
  if (card.querySelector(`:scope > .${name}`)) return;
  const layer = document.createElement('div');
  layer.className = name;
  layer.setAttribute('aria-hidden', 'true');
  card.append(layer);
}
