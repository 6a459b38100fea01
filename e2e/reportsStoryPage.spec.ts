/*
 * Runs the story viewer's installer script in small handwritten pages, without the service.
 * openStory builds a page with two slides and a log, install adds the script with its options, and
 * the tests read the log and the layout back. One test starts from bare slides, the other from a
 * page that brings its own viewer.
 */
import { expect, test, type Page } from '@playwright/test';
import { STORY_INSTALLER_TEMPLATE } from '../src/web/bundled/storyViewer.ts';

const OPTIONS = { top: 100, bottom: 30, reducedMotion: false, landscape: false, sound: true };

/**
 * The options are written into the script as JSON, which is also a valid JavaScript value. Those
 * given replace the defaults one by one, so landscape alone keeps top 100 and bottom 30.
 */
const install = (page: Page, options = {}) =>
  page.addScriptTag({
    content: STORY_INSTALLER_TEMPLATE.replaceAll(
      '__STORY_OPTIONS__',
      JSON.stringify({ ...OPTIONS, ...options }),
    ),
  });

/**
 * The log takes slide switches and messages to the app in one sequence, so their order can be
 * checked; a message is entered as its tone or, lacking one, its background. The extra script runs
 * last and may use showSlide.
 */
async function openStory(page: Page, script = '') {
  await page.setViewportSize({ width: 400, height: 800 });
  await page.setContent(`<!doctype html><meta name="viewport" content="width=device-width, minimum-scale=1">
    <style>
      body { background: rgb(1, 2, 3) } .story-frame { position: fixed; inset: 0; display: flex; overflow: hidden }
      .slide { flex: none } @keyframes story-in { from { opacity: 0; filter: blur(9px) } }
    </style>
    <main id="pelmora-story">
      <div class="story-frame story-active"><div class="slide" style="color: white"></div></div>
      <div class="story-frame" style="background: rgb(9, 9, 9)"><div class="slide" style="color: #25283d"></div></div>
    </main>
    <script>
      const log = [];
      window.ReactNativeWebView = { postMessage: (text) => log.push(JSON.parse(text).tone ?? JSON.parse(text).background) };
      function showSlide(shown) {
        log.push(shown);
        document.querySelectorAll('.story-frame').forEach((frame, index) => frame.classList.toggle('story-active', index === shown));
      }
      window.PelmoraStory = { showSlide };
      ${script}
    </script>`);
}

test('a page of bare slides gets one viewer, which fits them and reports their tone', async ({
  page,
}) => {
  await openStory(page);
  await install(page);
  const slide = page.locator('.slide').first();
  expect(await slide.boundingBox()).toMatchObject({
    width: expect.closeTo(400),
    height: expect.closeTo(800),
  });
  // Rule 3, counting from 0, is the story-in animation, which the page declared with a blur.
  expect(await page.evaluate('document.styleSheets[0].cssRules[3].cssText')).not.toContain('blur');

  await install(page, { landscape: true });
  // At 16:9 a width of 400 gives a height of 225. The free space runs from 100 to 800 - 30 = 770,
  // its middle is 435, and 435 - 112.5 = 322.5.
  expect(await slide.boundingBox()).toEqual({ x: 0, y: 322.5, width: 400, height: 225 });
  await expect(page.locator('#native-story-viewport')).toHaveCount(1);

  // Slide 0 is already shown and logs no switch, 7 is beyond the end and lands on the last slide,
  // 1, and 'x' falls back to 0.
  await page.evaluate(`[0, 7, 'x'].forEach(PelmoraStoryViewer.showSlide)`);
  // The tone is reported again whenever the window's size settles.
  const changes = await page.evaluate('log.filter((entry, index) => entry !== log[index - 1])');
  expect(changes).toEqual(['dark', 1, 'light', 0, 'dark']);
});

test('a page with a viewer of its own reports its background and fades its sound', async ({
  page,
}) => {
  await openStory(page, 'window.PelmoraStoryViewer = { configure() {}, showSlide };');
  // Installed twice on purpose: if showSlide were wrapped twice, each background would appear
  // twice in the log.
  await install(page);
  await install(page);
  await page.evaluate('[1, 0].forEach((index) => PelmoraStoryViewer.showSlide(index))');
  // The second slide has a background of its own; the first has none, so the body's colour is
  // reported.
  expect(await page.evaluate('log')).toEqual([1, 'rgb(9, 9, 9)', 0, 'rgb(1, 2, 3)']);

  // Suspending must leave the sound running while it fades. A resume during the fade cancels the
  // suspension, hence still running 300 ms later. The last suspend isn't awaited, so the handler
  // is in place before the state can change.
  const states = await page.evaluate(`(async () => {
    const audio = new AudioContext();
    audio.createOscillator().connect(audio.destination);
    await audio.resume();
    await audio.suspend();
    const whileFading = audio.state;
    await audio.resume();
    await new Promise((resolve) => setTimeout(resolve, 300));
    const afterShortPause = audio.state;
    audio.suspend();
    await new Promise((resolve) => (audio.onstatechange = resolve));
    return [whileFading, afterShortPause, audio.state];
  })()`);
  expect(states).toEqual(['running', 'running', 'suspended']);
});
