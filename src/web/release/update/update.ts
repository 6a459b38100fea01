/*
 * Draws the update screen and keeps it in step with the host. Views arrive through the config or
 * as messages; `show` writes each into the text, note and button and passes it on to the launch
 * scene. In the other direction the page reports the scene's stages, clicks on the button and its
 * own readiness.
 */
import type { UpdateMode, UpdateView } from '../../../lib/pages/releasePage';
import { bindText } from '../runtime/bindText';
import { afterPaint, find, reveal } from '../runtime/dom';
import { icon } from '../runtime/icons';
import { config, fitCanvas, onHostMessage, post, text } from '../runtime/page';
import { createLaunchScene } from './scene/launchScene';

const BUTTON_ICONS: Record<UpdateMode, string> = {
  idle: icon('down', 20),
  dl: '',
  ready: icon('check', 20),
  failed: icon('down', 20),
};

fitCanvas(402);
find('#app').innerHTML = `
  <div class="night" data-stage="pad">
    <div class="sky"></div>
    <canvas class="art"></canvas>
    <div class="head">
      <div class="badge"><i class="app-icon"></i>${text('release.update.badge')}</div>
      <h1>${bindText(text('release.update.title'))}</h1>
      <p class="text swapping" aria-live="polite"></p>
    </div>
    <div class="foot">
      <button class="main-button"><span class="label swapping"></span></button>
      <p class="note swapping" aria-live="polite"></p>
    </div>
  </div>`;

const night = find('.night');
const button = find('.main-button');
/**
 * Needs the canvas from the markup above. Without WebGL this throws, so nothing below runs and the
 * host gets no `ready` message.
 */
const scene = createLaunchScene(find('.art') as HTMLCanvasElement, (where) => {
  night.dataset.stage = where;
  post({ t: 'state', where });
});
/**
 * Empty until the first view has been shown, which therefore appears without a fade.
 */
let shown: UpdateView | undefined;

function show(view: UpdateView) {
  const swap = (selector: string, markup: string, isNew: boolean) => {
    find(selector).innerHTML = markup;
    if (isNew && shown) reveal(find(selector));
  };
  if (view.text !== shown?.text) swap('.text', bindText(view.text), true);
  if (view.note !== shown?.note) swap('.note', bindText(view.note), true);
  // A percentage that only counts up would flicker if it faded in every time.
  swap('.label', BUTTON_ICONS[view.mode] + bindText(view.button), view.mode !== shown?.mode);
  button.toggleAttribute('disabled', view.mode === 'dl');
  button.classList.toggle('success', view.mode === 'ready');
  button.style.setProperty('--p', `${view.mode === 'dl' ? view.progress : 0}%`);
  scene.follow(view);
  // Set last, because the comparisons above need the previous view.
  shown = view;
}

if (config.view) show(config.view);
// A click only informs the host; the screen changes when a new view arrives.
button.addEventListener('click', () => post({ t: 'act' }));
onHostMessage((message) => {
  if (message.t === 'mode') show(message.view);
  if (message.t === 'pause') scene.setPaused(message.on);
  if (message.t === 'reset') scene.reset();
});
// Sent once the message handler is in place, so that a reply to it finds a listener.
post({ t: 'ready' });
afterPaint(() => {
  night.classList.add('on');
  post({ t: 'shown' });
});
