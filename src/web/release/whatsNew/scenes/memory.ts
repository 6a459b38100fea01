/*
 * Types a fact into a dialog, lets the answer confirm it, then slides to the memory pane, where
 * the fresh entry drops in. Both panes are in the markup from the start, so the slide only changes
 * classes.
 */
import { find } from '../../runtime/dom';
import { text } from '../../runtime/page';
import type { Scene } from '../sceneRunner';
import { dialogPane } from '../screens/dialogPane';
import { addToFeed, answerCard } from '../screens/feed';
import { memoryPane } from '../screens/memoryPane';
import { phone } from '../screens/phone';
import { ask, finish, pushPane, typeAndSend } from './steps';

/** A fact told in a conversation turns up in the organisation's memory. */
export const memoryScene: Scene = {
  poster: () => phone(dialogPane()),

  async play(screen, context) {
    const words = text('wn.fact');
    screen.innerHTML = phone(dialogPane() + memoryPane());
    const dialog = find('.dialog', screen);
    await context.wait(500);
    await typeAndSend(context, dialog, words);
    // The same words that were typed come back as the user's bubble.
    await ask(context, dialog, { words, step: text('wn.think1'), title: text('wn.mem.title') });
    addToFeed(
      dialog,
      answerCard([`<b>${text('wn.mem.a1')}</b> ${text('wn.mem.a2')}`, text('wn.mem.a3')]),
    );
    await context.wait(1_800);
    pushPane(dialog, find('.memory', screen));
    // Gives the slide time to finish, so that the entry drops while the pane is in full view.
    await context.wait(380);
    find('.entry.fresh', screen).classList.add('dropped');
    await finish(context, screen, 3_600);
  },
};
