/*
 * Builds one HTML page with all slides of a deck, of which the one marked active is displayed.
 * Fonts, styles and script are written into the page, so it loads nothing else. The host switches
 * slides through `PelmoraStory.showSlide` and gets messages through `post`.
 */
import { readFileSync } from 'node:fs';
import { SLIDE_SIZES, type Deck } from './deck.ts';
import { slideContent } from './slideSvg.ts';
import { DECK_FONT, escapeXml } from './svgText.ts';

/**
 * The path is relative to the working directory, so the service must be started from the project's
 * root.
 */
function fontFace(weight: number) {
  const file = `src/web/page/fonts/GolosText-${weight}.woff2`;
  const source = `url(data:font/woff2;base64,${readFileSync(file, 'base64')})`;
  return `@font-face { font-family: '${DECK_FONT}'; font-weight: ${weight}; src: ${source} }`;
}

/**
 * An index outside the list hides all the slides. Outside a React Native web view `post` does
 * nothing.
 */
const STORY_SCRIPT = `
const frames = [...document.querySelectorAll('.story-frame')];
window.PelmoraStory = {
  showSlide: (shown) => frames.forEach((frame, index) => frame.classList.toggle('story-active', index === shown)),
};
const post = (message) => window.ReactNativeWebView?.postMessage(JSON.stringify(message));`;

const SILENT_READY = `post({ type: 'story-ready', count: frames.length, sound: false });`;

/**
 * The self-contained page that the client's story player drives. `script` runs last, with `frames` and `post` in
 * scope, and must post "story-ready": a page with sound defines its own `PelmoraStoryViewer` there.
 */
export function storyPage(deck: Deck, script = SILENT_READY): string {
  const { theme, slides } = deck;
  const { width, height } = SLIDE_SIZES[deck.orientation];
  // The first slide is active from the start, so the page shows something before the script runs.
  const frames = slides.map(
    (
      slide,
      index,
    ) => `<section class="story-frame${index === 0 ? ' story-active' : ''}"><div class="slide">
<div class="v3-body">${slideContent(deck, slide, 'width="100%" height="100%"')}</div>
<div class="v3-footer"><span>${escapeXml(deck.footer)}</span><span>${index + 1} / ${slides.length}</span></div>
</div></section>`,
  );
  // The glow gets its opacity as two appended hex digits, so themes must write it as `#rrggbb`; b3
  // is 179 / 255 ≈ 0.7, as in the pictures. The body's insets leave 780 by 1390 in portrait for
  // content of 780 by 1380, so it keeps its scale. Going from `display: none` to `flex` restarts a
  // slide's animations, and `backwards` keeps a part in its first state during its delay. The
  // function around the scripts lets `script` use `frames` and `post` without making them global.
  return `<!doctype html><html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1">
<title>${escapeXml(deck.title)}</title>
<style>
${[400, 600].map(fontFace).join('\n')}
body { margin: 0; overflow: hidden; background: ${theme.background}; font-family: '${DECK_FONT}', sans-serif }
.story-frame { position: fixed; inset: 0; display: none; overflow: hidden }
.story-active { display: flex }
.slide {
  position: relative; flex: none; width: ${width}px; height: ${height}px; color: ${theme.ink};
  background: radial-gradient(1100px circle at 100% 0, ${theme.glow}b3, ${theme.glow}00) ${theme.background}
}
.v3-body { position: absolute; inset: 90px 60px 120px }
.v3-footer {
  position: absolute; inset: auto 60px 48px; display: flex; justify-content: space-between;
  font-size: 26px; color: ${theme.muted}
}
.rise, .grow, .stretch { transform-box: fill-box; animation: 700ms cubic-bezier(0.2, 0.8, 0.2, 1) backwards }
.rise { animation-name: story-rise }
.grow { animation-name: story-grow; transform-origin: bottom }
.stretch { animation-name: story-stretch; transform-origin: left }
@keyframes story-rise { from { opacity: 0; transform: translateY(36px) } }
@keyframes story-grow { from { transform: scaleY(0) } }
@keyframes story-stretch { from { transform: scaleX(0) } }
</style></head><body><main id="pelmora-story">${frames.join('')}</main>
<script>(() => {${STORY_SCRIPT}\n${script}\n})()</script></body></html>`;
}
