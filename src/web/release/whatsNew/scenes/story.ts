/*
 * Opens a delivered report's slides in a viewer above the dialog, shows each of the three for the
 * same time and closes the viewer again. The poster and the first picture of a pass are built by
 * the same two functions, so starting the scene changes nothing visible.
 */
import { find } from '../../runtime/dom';
import type { Scene } from '../sceneRunner';
import { dialogPane } from '../screens/dialogPane';
import { addToFeed, daySeparator, deckCard, reportCard } from '../screens/feed';
import { phone } from '../screens/phone';
import { showDeckSlide, storyViewer } from '../screens/storyViewer';
import { finish, tap } from './steps';

const SLIDE_MS = 4_000;

const poster = () => phone(dialogPane({ agent: 'morning', launched: true }) + storyViewer());

function ready(screen: HTMLElement) {
  // Set before the cards are added, so that they are already in a still feed when they arrive.
  find('.feed', screen).classList.add('still');
  addToFeed(screen, daySeparator() + reportCard() + deckCard());
}

/** A delivered report is watched as a story. */
export const storyScene: Scene = {
  poster,
  ready,

  async play(screen, context) {
    screen.innerHTML = poster();
    ready(screen);
    const viewer = find('.viewer', screen);
    await context.wait(1_000);
    await tap(context, find('.watch', screen));
    viewer.classList.remove('below');
    for (const slide of [0, 1, 2]) {
      // The viewer gets the same duration that the script waits, which keeps the two in step.
      showDeckSlide(viewer, slide, SLIDE_MS);
      await context.wait(SLIDE_MS);
    }
    await tap(context, find('.viewer-close', viewer), 300);
    viewer.classList.add('below');
    await finish(context, screen, 900);
  },
};
