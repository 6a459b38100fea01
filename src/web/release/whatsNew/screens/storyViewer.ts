/*
 * Builds the full-screen viewer of the sample report and switches its slides. The markup starts
 * below the screen with no slide showing, so `showDeckSlide` has to be called to pick one.
 */
import { findAll } from '../../runtime/dom';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import { DECK_PAGES, deckSlides } from './deck';
import { HOME_INDICATOR } from './phone';

export const storyViewer = () => `
  <div class="pane viewer below on-dark">
    ${deckSlides().join('')}
    <div class="segments">${'<i></i>'.repeat(DECK_PAGES)}</div>
    <div class="viewer-top">
      <i class="app-icon"></i><b>${text('ui.presentation')}</b>
      ${icon('sound')}${icon('share')}PDF<div class="viewer-close">${icon('x', 24)}</div>
    </div>
    <div class="viewer-bar"><div class="viewer-field">${text('ui.ask')}</div><div class="round">${icon('mic')}</div></div>
    ${HOME_INDICATOR}
  </div>`;

export function showDeckSlide(viewer: HTMLElement, shown: number, ms: number): void {
  // Set on the viewer so that the slides and segments inherit it.
  viewer.style.setProperty('--duration', `${ms}ms`);
  findAll('.slide', viewer).forEach(({ classList }, index) => {
    classList.toggle('showing', index === shown);
    // The viewer's own controls follow the tone of the shown slide: `ink` is on over a light one
    // and off over a dark one.
    if (index === shown) viewer.classList.toggle('ink', classList.contains('light'));
  });
  // With `shown` at 1, the first segment is full, the second is filling and the rest are empty.
  findAll('.segments i', viewer).forEach(({ classList }, index) => {
    classList.toggle('full', index < shown);
    classList.toggle('filling', index === shown);
  });
}
