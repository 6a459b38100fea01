/*
 * Opens each gallery section on a page 360 pixels wide and fails if a text runs past the right
 * edge or the browser reports an error. The sections are the file names in `gallery/sections`, so
 * a new file there gets a test by itself. The error listeners are attached before the page opens,
 * and the texts are measured only after the section has content.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from './support/client.ts';
import { openSignedInSection } from './support/gallerySession.ts';

/** Every UI component in its states, in the language with the longest words. */

test.use({ options: { staticDir: 'build/gallery' } });

/**
 * Runs while the tests are collected. A file `Buttons.tsx` gives `Buttons`, which is used both in
 * the address and in the test id.
 */
const sections = readdirSync('gallery/sections').map((file) => file.replace(/\.tsx$/, ''));

for (const section of sections) {
  test(`${section} fits a narrow phone and raises no error`, async ({ page, service }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (line) => {
      // The browser requests a favicon, and the gallery has none.
      const icon = line.location().url.endsWith('favicon.ico');
      if (line.type() === 'error' && !icon) errors.push(line.text());
    });
    await page.route('**/api/v1/photo', (route) => route.fulfill({ path: 'assets/app-icon.png' }));
    await page.setViewportSize({ width: 360, height: 740 });
    await openSignedInSection(page, service, `${section}&locale=ky`);
    await expect(page.getByTestId(`section-${section}`)).toHaveText(/\S/);
    // A fallback font has other widths, so measuring before the fonts are ready could report or
    // miss an overflow.
    await page.evaluate(() => document.fonts.ready);
    expect(await page.evaluate(textsOutOfSight)).toEqual([]);
    expect(errors).toEqual([]);
  });
}

/** Texts that overflow the right edge outside any horizontal scroller. */
function textsOutOfSight(): string[] {
  const scrolls = (element: Element | null): boolean =>
    element !== null &&
    (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrolls(element.parentElement));
  return [...document.querySelectorAll('#root [dir="auto"]')]
    .filter((text) => {
      // At a width of 360, a text that ends at 361 still passes and one that ends at 361.5 is
      // reported. Texts without width, or that begin at 360 or beyond, are left out.
      const { left, right, width } = text.getBoundingClientRect();
      return (
        width > 0 && left < innerWidth && right > innerWidth + 1 && !scrolls(text.parentElement)
      );
    })
    .map((text) => text.textContent ?? '');
}
