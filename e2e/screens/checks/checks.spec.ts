/*
 * Runs tiny pages, each with one planted fault or none, through the same chain as a real screen:
 * `drawnTexts` in the browser, then `textProblems` on its result, with `accessibilityProblems`
 * added. A row expects exactly one finding or an empty list, so a check that fires on another
 * check's fault fails too.
 */
import { expect, test } from '@playwright/test';
import { accessibilityProblems } from './accessibility.ts';
import { drawnTexts } from './drawnTexts.ts';
import { textProblems } from './textProblems.ts';

/**
 * Has to be a Russian text of the dictionary: `textProblems` reports an ellipsis or a broken word
 * for the app's own wordings, while a person's name may be cut short.
 */
const OWN = 'Настройки';
const ONE_LINE = 'width:30px;overflow:hidden;white-space:nowrap';
const AT_TOP = 'position:absolute;top:0;margin:0';

test('the checks of a screen find what they are for, and pass what is sound', async ({ page }) => {
  const cases: [html: string, problem: RegExp | null][] = [
    [`<p>${OWN}</p>`, null],
    ['<p>profile.settings</p>', /^raw/],
    ['<p>Осталось {n}</p>', /^raw/],
    ['<p>Settings</p>', /^English/],
    ['<button aria-label="Sign out">×</button>', /^English/],
    [`<p style="${ONE_LINE}">${OWN}</p>`, /^clipped/],
    [`<p tabindex="0" style="${ONE_LINE};overflow:auto">${OWN}</p>`, null],
    [`<p style="${ONE_LINE};text-overflow:ellipsis">${OWN}</p>`, /^truncated/],
    [`<p style="${ONE_LINE};text-overflow:ellipsis">Айгерим Садыкова</p>`, null],
    [`<input aria-label="${OWN}" style="width:30px" placeholder="${OWN}">`, /^truncated/],
    [`<p style="width:40px;overflow-wrap:break-word">${OWN}</p>`, /^broken word/],
    [`<p style="${AT_TOP}">Первый</p><p style="${AT_TOP}">Второй</p>`, /^overlap/],
    [`<p style="${AT_TOP}">Первый</p><p style="${AT_TOP};background:#fff">Второй</p>`, null],
    ['<button style="width:40px;height:40px"></button>', /^axe button-name/],
  ];
  for (const [html, problem] of cases) {
    // axe reports a page without a language or a title, which would add findings to every row.
    await page.setContent(`<html lang="ru"><title>Case</title>${html}`);
    const { texts, labels } = await page.evaluate(drawnTexts);
    const found = [...textProblems(texts, labels, 'ru'), ...(await accessibilityProblems(page))];
    expect.soft(found, html).toEqual(problem ? [expect.stringMatching(problem)] : []);
  }
});
