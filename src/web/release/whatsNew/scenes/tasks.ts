/*
 * Follows one report through two panes: the request is typed at home, discussed in the dialog,
 * confirmed on a card and delivered the next morning. `play` sets the order and moves the clock,
 * while `launch` and `deliver` fill the dialog for the evening and the morning. Each part builds
 * on the markup left by the one before, so their order matters.
 */
import { find } from '../../runtime/dom';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import type { Scene, SceneContext } from '../sceneRunner';
import { askAbout, dialogPane } from '../screens/dialogPane';
import {
  addToFeed,
  answerCard,
  assignmentCard,
  daySeparator,
  deckCard,
  reportCard,
  startedCard,
} from '../screens/feed';
import { homePane } from '../screens/homePane';
import { phone } from '../screens/phone';
import { ask, finish, pushPane, setComposer, setSubtitle, tap, typeAndSend } from './steps';

/** A report is assigned in the evening and arrives the next morning. */
export const tasksScene: Scene = {
  poster: () => phone(homePane({ fresh: false })),

  async play(screen, context) {
    const words = text('wn.ask');
    const title = text('wn.task.title');
    // The dialog waits to the right with its title already set, ready to slide in.
    screen.innerHTML = phone(
      homePane({ fresh: false }) + dialogPane({ agent: 'revenue', title, position: 'right' }),
    );
    const home = find('.home', screen);
    const dialog = find('.dialog', screen);
    const clock = find('.clock', screen);
    clock.textContent = '18:40';
    await context.wait(500);
    await typeAndSend(context, home, words);
    pushPane(home, dialog);
    // The words were typed in the home pane, but their bubble appears in the dialog, so the panes
    // change places first.
    await ask(context, dialog, { words, step: text('wn.think2'), title });
    await launch(context, dialog);

    // The time is swapped after 320 ms of fading, so that the jump from evening to morning is not
    // seen as a change of digits.
    clock.style.opacity = '0';
    await context.wait(320);
    clock.textContent = '9:00';
    clock.style.opacity = '1';
    await deliver(context, dialog);
    await finish(context, screen, 3_600);
  },
};

async function launch(context: SceneContext, dialog: HTMLElement) {
  addToFeed(dialog, answerCard([text('wn.lead')], 'lead'));
  await context.wait(300);
  const card = addToFeed(dialog, assignmentCard());
  await context.wait(1_000);
  const button = find('.launch', card);
  await tap(context, button);
  // Replaces all classes, `launch` included, so the confirmed button no longer matches the
  // selector that found it.
  button.className = 'pill confirmed';
  button.innerHTML = icon('check', 18) + text('ui.enabled');
  find('.edit', card).remove();
  dialog.classList.add('launched');
  setComposer(dialog, askAbout('revenue'));
  await context.wait(500);
  addToFeed(dialog, startedCard());
  await context.wait(1_000);
}

async function deliver({ wait }: SceneContext, dialog: HTMLElement) {
  // `ask` worked on the header's conversation layer; the delivery reports its progress on the
  // agent's layer instead.
  const header = find('.as-agent', dialog);
  setSubtitle(header, text('ui.building'), { live: true });
  await wait(1_000);
  setSubtitle(header, text('wn.task.when'), { live: false });
  addToFeed(dialog, daySeparator());
  addToFeed(dialog, reportCard());
  // The short pause lets the two cards arrive one after the other.
  await wait(350);
  addToFeed(dialog, deckCard());
}
