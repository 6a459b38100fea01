import type { Page } from '@playwright/test';
import axe from 'axe-core';

const OPTIONS: axe.RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
  // Embedded pages are the service's, and sandboxed.
  iframes: false,
  resultTypes: ['violations'],
  rules: {
    // The palette is fixed by the design, and axe can't judge text on gradients and glass.
    'color-contrast': { enabled: false },
    // Experimental: it wants a badge's count and an avatar's letter in the label.
    'label-content-name-mismatch': { enabled: false },
  },
};

/** axe-core's findings, one line for each element. */
export async function accessibilityProblems(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async (options) => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(options);
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary = '' }) => {
        const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);
        return `axe ${id}: ${element} (${failureSummary.split('\n')[1]?.trim()})`;
      }),
    );
  }, OPTIONS);
}
