/*
 * Attaches a file through the same steps as a user, and returns only when its name is shown and
 * the dialog has gone.
 */
import { expect, type Page } from '@playwright/test';
import { uncovered } from './uncovered.ts';

/** Puts "a.csv" into the composer of the top screen. */
export async function attachFile(page: Page, bytes = 3) {
  await uncovered(page.getByRole('button', { name: 'Attach', exact: true, disabled: false }))
    .last()
    .tap();
  // The wait begins before the tap that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^File/ }).last().tap();
  // The three characters are repeated to fill the size: 5 bytes give “a,ba,”.
  await (
    await chooser
  ).setFiles({ name: 'a.csv', mimeType: 'text/csv', buffer: Buffer.alloc(bytes, 'a,b') });
  await page.getByText('a.csv').waitFor();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}
