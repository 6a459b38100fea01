/*
 * Composer steps for the tours to reuse: sending a text, and attaching one photo and one table.
 */
import { readFileSync } from 'node:fs';
import { expect } from '../support/client.ts';
import type { Tour } from './screenTour.ts';

const PHOTO = readFileSync('assets/agent-icons/own-swatch.png');

/** Sends from the composer of the top screen. */
export async function send({ page, press }: Tour, text: string) {
  // Screens underneath can stay in the page with text boxes of their own; the last visible one
  // belongs to the top screen.
  await page.getByRole('textbox').filter({ visible: true }).last().fill(text);
  await press('reportEditor.send');
}

export async function attachPhotoAndFile({ page, press }: Tour) {
  const picks = [
    ['chat.attachPhoto', { name: 'a.png', mimeType: 'image/png', buffer: PHOTO }],
    ['chat.attachFile', { name: 'a.csv', mimeType: 'text/csv', buffer: Buffer.from('a,b') }],
  ] as const;
  for (const [choice, file] of picks) {
    await press('chat.attachTitle');
    const chooser = page.waitForEvent('filechooser');
    await press(choice);
    await (await chooser).setFiles(file);
    // The next round opens the same sheet again, so this one has to be gone first.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await page.getByText('a.csv').waitFor();
}
