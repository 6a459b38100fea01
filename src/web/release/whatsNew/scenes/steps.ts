/*
 * These steps imitate a user and a replying agent by changing classes and text in a scene's
 * markup. Nothing here reacts to real input: a tap is only a picture, and the script itself makes
 * the change that follows. All pauses go through the scene's context, so a stopped runner ends a
 * step at its next wait.
 */
import { append, find } from '../../runtime/dom';
import { text } from '../../runtime/page';
import type { SceneContext } from '../sceneRunner';
import { addToFeed, thinkingRow, userBubble } from '../screens/feed';

/** The steps that the scenes' scripts have in common. */

export async function tap({ wait }: SceneContext, target: HTMLElement, holdMs = 430) {
  const phone = target.closest<HTMLElement>('.phone');
  // Outside a phone there is nothing to place the dot on, so the step ends at once, without its
  // pause.
  if (!phone) return;
  const screen = phone.getBoundingClientRect();
  const { x, y, width, height } = target.getBoundingClientRect();
  // Percentages of the phone's measured box hold at any scale: a target centred 100px into a phone
  // 400px wide gets 25%.
  const left = ((x + width / 2 - screen.x) / screen.width) * 100;
  const top = ((y + height / 2 - screen.y) / screen.height) * 100;
  const look = target.closest('.on-dark') ? 'light' : '';
  const dot = append(phone, `<i class="tap ${look}" style="left:${left}%;top:${top}%"></i>`);
  target.classList.add('pressed');
  // If the runner is stopped here, the dot and the pressed look remain until the next pass or
  // poster redraws the screen.
  await wait(holdMs);
  target.classList.remove('pressed');
  dot.remove();
}

export function setComposer(
  pane: HTMLElement,
  words: string,
  form: '' | 'focused' | 'answering' = '',
) {
  // Replaces the whole class list, which also removes an earlier form and the `typing` class.
  find('.composer', pane).className = `composer ${form}`;
  find('.composer-text', pane).textContent = words;
}

export async function typeAndSend(context: SceneContext, pane: HTMLElement, words: string) {
  // The field is emptied first, because the loop below appends to it.
  setComposer(pane, '', 'focused');
  await context.wait(250);
  find('.composer', pane).classList.add('typing');
  const field = find('.composer-text', pane);
  // Goes by code points, so that an emoji made of a surrogate pair is not split.
  for (const character of words) {
    field.textContent += character;
    await context.wait(character === ' ' ? 14 : 18 + Math.random() * 14);
  }
  await context.wait(300);
  await tap(context, find('.send', pane), 300);
}

/** Changes the subtitle of one of the dialog header's two layers; a live one has a spinner. */
export function setSubtitle(layer: HTMLElement, subtitle: string, { live }: { live: boolean }) {
  find('small', layer).textContent = subtitle;
  layer.classList.toggle('live', live);
}

type Question = { words: string; step: string; title: string };

/** Sends a question and thinks about it; the scene appends the answer. */
export async function ask(
  { wait }: SceneContext,
  dialog: HTMLElement,
  { words, step, title }: Question,
) {
  const header = find('.as-conversation', dialog);
  setSubtitle(header, text('ui.thinking'), { live: true });
  setComposer(dialog, text('ui.answering'), 'answering');
  addToFeed(dialog, userBubble(words));
  await wait(500);
  const thinking = addToFeed(dialog, thinkingRow(step));
  await wait(500);
  thinking.remove();
  find('b', header).textContent = title;
  setSubtitle(header, text('ui.dialog'), { live: false });
  setComposer(dialog, text('ui.composer'));
}

/**
 * Both panes must already be in the markup; the one slides out to the left as the other leaves its
 * place on the right.
 */
export function pushPane(from: HTMLElement, to: HTMLElement) {
  from.classList.add('left');
  to.classList.remove('right');
}

/** Holds the last picture, then fades it out before the next pass. */
export async function finish({ wait }: SceneContext, screen: HTMLElement, holdMs: number) {
  await wait(holdMs);
  find('.phone', screen).classList.add('faded');
  await wait(380);
}
