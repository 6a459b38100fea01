/*
 * Runs the tour: it renders all slides at once, then moves between them on swipes and button
 * presses. `current` is the one record of where the tour stands; `goTo` changes it and
 * `showCurrent` brings the layers, dots, button and caption into line with it. Each slide has a
 * scene runner, of which the current one plays while the others hold a poster. The host is told
 * when the page is ready, shown, moved to another slide or done, and can pause it.
 */
import { bindText } from '../runtime/bindText';
import { afterPaint, each, find, findAll, reveal } from '../runtime/dom';
import { icon } from '../runtime/icons';
import { canvasMeasure, config, fitCanvas, onHostMessage, post, text } from '../runtime/page';
import { createCarousel } from './carousel';
import { createSceneRunner } from './sceneRunner';
import { SLIDES } from './slides';
import { followSwipes } from './swipe';
import { floatingSymbols } from './symbols';

const LAST = SLIDES.length - 1;

fitCanvas(402);
find('#app').innerHTML = `
  <div class="tour">
    <div class="upper">
      ${each(SLIDES, ({ gradient }) => `<div class="backdrop" style="background:linear-gradient(160deg,${gradient.join()})"></div>`)}
      ${each(SLIDES, ({ symbols }, index) => `<div class="symbols" aria-hidden="true">${floatingSymbols(symbols, index)}</div>`)}
      <div class="stage" aria-hidden="true">
        ${each(SLIDES, () => '<div class="frame"><div class="screen"></div><i class="sound-mark"></i><i class="sound-mark"></i></div>')}
      </div>
      ${config.closable ? `<button class="close" aria-label="${text('wn.close')}">${icon('x', 18)}</button>` : ''}
    </div>
    <div class="caption swapping" aria-live="polite"></div>
    <div class="foot">
      <div class="dots">${each(SLIDES, () => '<i></i>')}</div>
      <button class="main-button"></button>
    </div>
  </div>`;

const stage = find('.stage');
const button = find('.main-button');
const frames = findAll('.frame');
const carousel = createCarousel(stage, frames);
/**
 * Frames are rendered from SLIDES too, so the same index gives a scene its own screen.
 */
const runners = SLIDES.map(({ scene }, index) =>
  createSceneRunner(scene, find('.screen', frames[index])),
);
let current = 0;

function goTo(wanted: number) {
  // On the last slide, 3, a swipe onwards asks for 4 and is held at 3.
  const target = Math.min(LAST, Math.max(0, wanted));
  // Placed even if the slide doesn't change, because a drag that was too short has left the stage
  // off its position and it must glide back.
  carousel.place(target, { animated: true });
  if (target === current) return;
  // Has to come before `current` changes, as it is the slide being left that returns to its
  // poster.
  runners[current]?.showPoster();
  current = target;
  post({ t: 'slide' });
  showCurrent();
}

function showCurrent() {
  for (const layers of ['.backdrop', '.symbols', '.dots i']) {
    findAll(layers).forEach((layer, index) => layer.classList.toggle('current', index === current));
  }
  // Only ever added, so the dots of slides already visited keep it.
  find('.dots .current').classList.add('seen');
  runners[current]?.start();
  button.textContent = text(current === LAST ? 'wn.start' : 'wn.next');
  button.classList.toggle('last', current === LAST);

  const caption = find('.caption');
  const words = (part: string) => bindText(text(`wn.s${current + 1}.${part}`));
  caption.innerHTML = `<h1>${words('title')}</h1><p>${words('text')}</p>`;
  reveal(caption);
  // Comes after the new words are in, since their length decides the size.
  fitCaption();
}

/** Takes the largest text size that stays clear of the dots. */
function fitCaption() {
  const caption = find('.caption');
  // The size is set before it is measured. If even 'tiny' doesn't fit, it stays, being the last
  // one tried.
  for (const size of ['normal', 'small', 'tiny']) {
    caption.dataset.size = size;
    if (caption.offsetTop + caption.offsetHeight <= find('.foot').offsetTop - 4) return;
  }
}

/**
 * Placing relies on fresh measurements, so measuring comes first. There is no animation, as the
 * slide itself hasn't changed.
 */
function layOut() {
  carousel.measure();
  carousel.place(current, { animated: false });
  fitCaption();
}

layOut();
// The first slide is left out because `showCurrent` starts its scene next.
for (const runner of runners.slice(1)) runner.showPoster();
showCurrent();
window.addEventListener('resize', layOut);
// The first measurement was made in a fallback font.
void document.fonts.ready.then(fitCaption);

followSwipes(stage, {
  // The swipe code divides by this, so a measure of 0 is replaced by 1.
  scale: () => canvasMeasure('--s') || 1,
  // `slides` is a fraction: a drag of 125 design pixels to the left shows the stage half a slide
  // further on, while `current` stays as it is until the release.
  onDrag: (slides) => carousel.place(current + slides, { animated: false }),
  onRelease: (step) => goTo(current + step),
});
button.addEventListener('click', () =>
  current === LAST ? post({ t: 'done' }) : goTo(current + 1),
);
// The close button is rendered under the same condition, so it exists here.
if (config.closable) {
  find('.close').addEventListener('click', () => post({ t: 'done' }));
  // Once the page has the focus, the app around it no longer hears the keyboard.
  window.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    post({ t: 'done' });
  });
}

onHostMessage((message) => {
  if (message.t !== 'pause') return;
  find('.tour').classList.toggle('held', message.on);
  // Pausing stops the current scene and resuming calls `start` on it; the other runners are not
  // touched.
  runners[current]?.[message.on ? 'stop' : 'start']();
});
// Sent once the message listener is in place, so that an answer from the host is heard.
post({ t: 'ready' });
afterPaint(() => post({ t: 'shown' }));
