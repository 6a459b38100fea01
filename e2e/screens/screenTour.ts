import type { Locator, Page } from '@playwright/test';
import type { Language } from '../../service/language.ts';
import type { RunningService } from '../../service/start.ts';
import { expect, test as base } from '../support/client.ts';
import { openSignedIn, type Visit } from '../support/signedIn.ts';
import { uncovered } from '../support/uncovered.ts';
import { accessibilityProblems } from './checks/accessibility.ts';
import { drawnTexts } from './checks/drawnTexts.ts';
import { textProblems } from './checks/textProblems.ts';
import { wording, wordingPattern, type TextKey } from './checks/wordings.ts';

export type Tour = ReturnType<typeof createTour>;

const TOUR_MS = 180_000;

/** A test that goes through screens and checks each one that it `look`s at. playwright.config.ts sets the language. */
export const test = base.extend<{ tour: Tour }>({
  tour: async ({ page, service, locale }, provide, info) => {
    info.setTimeout(TOUR_MS);
    page.setDefaultTimeout(20_000);
    const crashes: string[] = [];
    page.on('pageerror', ({ message }) => crashes.push(message));
    await provide(createTour(page, service, locale as Language));
    expect(crashes).toEqual([]);
  },
});

const { SCREENS } = process.env;

function createTour(page: Page, service: RunningService, language: Language) {
  const reported = new Set<string>();
  const pattern = (key: TextKey) => wordingPattern(key, language);

  /** The topmost button whose name starts with the key's text; a row's name goes on with its caption. */
  function button(key: TextKey) {
    const name = new RegExp(`${pattern(key).source.slice(0, -1)}(?:$|[ ,:.])`);
    return uncovered(page.getByRole('button', { name })).last();
  }

  return {
    page,
    service,
    control: service.control,
    language,
    /** A text in the tour's language; `pattern` matches it with any parameters. */
    t: (key: TextKey, params?: Record<string, string | number>) => wording(key, language, params),
    pattern,
    /** For `allow`: these texts may end in an ellipsis here. */
    shortened: (...keys: TextKey[]) =>
      new RegExp(`^truncated: "(${keys.map((key) => pattern(key).source.slice(1, -1)).join('|')})`),
    text: (key: TextKey) => page.getByText(pattern(key)).filter({ visible: true }).last(),
    button,
    open: (visit: Visit = {}) => openSignedIn(page, service, { language, ...visit }),
    tab: (key: TextKey) =>
      page
        .getByRole('tab', { name: wording(key, language) })
        .last()
        .click(),
    async press(...keys: TextKey[]) {
      for (const key of keys) await button(key).click();
    },

    /**
     * Checks the screen once `shown` is on it and nothing moves. `allow` excuses the problems that match it;
     * say why beside it.
     */
    async look(name: string, shown: Locator, { allow }: { allow?: RegExp } = {}) {
      await shown.waitFor();
      const isNew = (problem: string) => !reported.has(problem) && !allow?.test(problem);
      let problems: string[] = [];
      // A busy machine can stall a transition for long enough to look settled.
      for (let attempt = 0; attempt < 3; attempt += 1) {
        const { texts, labels } = await settledTexts(page);
        problems = textProblems(texts, labels, language).filter(isNew);
        if (problems.length === 0) break;
      }
      problems.push(...(await accessibilityProblems(page)).filter(isNew));
      if (SCREENS)
        await page.screenshot({ path: `build/screens/${language}/${name}.png`, scale: 'css' });
      // Covered screens stay mounted, and would report the same again.
      for (const problem of problems) reported.add(problem);
      expect.soft([...new Set(problems)], name).toEqual([]);
    },

    /** Escape, the browser's stand-in for the back key, must take `shown` away. */
    async leave(shown: Locator) {
      await page.keyboard.press('Escape');
      await expect(shown).toBeHidden();
    },
  };
}

/** Gives up waiting after two seconds, as some screens never stop moving. */
async function settledTexts(page: Page) {
  const deadline = Date.now() + 2000;
  let before = await page.evaluate(drawnTexts);
  for (;;) {
    await page.waitForTimeout(SCREENS ? 300 : 120);
    const now = await page.evaluate(drawnTexts);
    if (JSON.stringify(now) === JSON.stringify(before) || Date.now() > deadline) return now;
    before = now;
  }
}
