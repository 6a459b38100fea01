/*
 * Tests the message composer on its own, in the gallery build: attachments, the photo viewer, the
 * height of the field and dictation. Each test starts with the Composer section open and a fake
 * microphone. `attach` and `startTalking` carry out the gestures, the `sent` element shows what a
 * message contained, and the service's dictation state decides what a recording is heard as, so it
 * is set before the finger is lifted.
 */
import type { Page } from '@playwright/test';
import { readFileSync, utimesSync, writeFileSync } from 'node:fs';
import { dictation } from '../service/groups/account/transcriptions.ts';
import { asksBeforeReload } from './support/asksBeforeReload.ts';
import { button, buttons } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { BLOCKED_MICROPHONE, FAKE_MICROPHONE } from './support/microphone.ts';
import { openSignedIn } from './support/signedIn.ts';
import { fingerOn } from './support/touch.ts';

// These options are spread over the fixture's defaults, so this `staticDir` replaces `build/web`.
test.use({
  options: { staticDir: 'build/gallery', scene: { widgets: 1 } },
  launchOptions: FAKE_MICROPHONE,
});

test.beforeEach(({ page, service }) => openSignedIn(page, service, { path: '/?section=Composer' }));

const PHOTO = { name: 'a.png', mimeType: 'image/png', buffer: readFileSync('assets/app-icon.png') };
/**
 * By default the content is `aaa`, which is `YWFh` in base64, the text that the sent message is
 * checked for.
 */
const csv = (name: string, bytes = 3) => ({
  name,
  mimeType: 'text/csv',
  buffer: Buffer.alloc(bytes, 'a'),
});

async function attach(page: Page, row: RegExp, files: (typeof PHOTO)[]) {
  await button(page, 'Attach').tap();
  // Starts waiting before the tap that opens the chooser, as the event could otherwise pass
  // unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, row).tap();
  await (await chooser).setFiles(files);
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Holds the microphone's button until something is heard. */
async function startTalking(page: Page) {
  const microphone = button(page, 'Record your request');
  // It slides back from a cancelled recording, and a finger would miss it on the way.
  await microphone.click({ trial: true });
  // The finger stays down when this function returns, and the caller has to lift it.
  const finger = await fingerOn(microphone);
  await expect(button(page, 'Finish recording')).toBeVisible();
  // A bar taller than a dot. The fake device's beeps are short, and a busy machine misses some.
  const bars = page.getByTestId('voice-waveform').locator('path').last();
  await expect(bars).toHaveAttribute('d', /V2\d\./, { timeout: 30_000 });
  return finger;
}

test('files that break a limit get their message, and the rest is sent', async ({ page }) => {
  await page.getByRole('textbox').fill('Compare these');
  // The name and type are those of a PNG, so only the content can give the file away.
  await attach(page, /^Photo/, [{ ...PHOTO, buffer: Buffer.from('no image') }]);
  await expect(page.getByText('The file could not be read')).toBeVisible();
  // One byte more than 8 MB, to test the limit at its edge.
  await attach(page, /^File/, [csv('big.csv', 8 * 1024 * 1024 + 1)]);
  await expect(page.getByText('Attachments can total up to 8 MB')).toBeVisible();

  await attach(page, /^Photo/, [PHOTO]);
  // With the photo already attached, five more make six. The first four are kept and `5.csv` is
  // left out, hence five remove buttons and a sent `4.csv`.
  await attach(
    page,
    /^File/,
    ['1', '2', '3', '4', '5'].map((name) => csv(`${name}.csv`)),
  );
  await expect(page.getByText('You can attach up to 5 files')).toBeVisible();
  await expect(buttons(page, 'Remove attachment')).toHaveCount(5);

  await button(page, 'Send').tap();
  const sent = page.getByTestId('sent');
  await expect(sent).toContainText('Compare these');
  await expect(sent).toContainText('photo-1.jpg · image/png · iVBORw0K');
  await expect(sent).toContainText('4.csv · text/csv · YWFh');
  await expect(page.getByRole('textbox')).toHaveValue('');

  const download = page.waitForEvent('download');
  await sent.getByRole('button', { name: '2.csv' }).tap();
  expect((await download).suggestedFilename()).toBe('2.csv');
});

test('a photo is sent without what its phone wrote into it', async ({ page }) => {
  const photo = readFileSync('assets/report-theme-previews/landscape-poster-01.jpg');
  // A JPEG metadata segment. Its length of 16 counts the two length bytes, six for `Exif` with its
  // two zeros, and eight for `Phone 15`.
  const exif = Buffer.from('\xff\xe1\x00\x10Exif\0\0Phone 15', 'latin1');
  // The segment goes in right after the two bytes that start every JPEG, so the file stays a valid
  // picture.
  const buffer = Buffer.concat([photo.subarray(0, 2), exif, photo.subarray(2)]);
  await attach(page, /^Photo/, [{ name: 'a.jpg', mimeType: 'image/jpeg', buffer }]);
  await button(page, 'Send').tap();
  // After the first two bytes follows the picture's own header.
  await expect(page.getByTestId('sent')).toContainText('photo-1.jpg · image/jpeg · /9j/4AAQ');
});

test('a file that was saved again after it was attached has to be attached anew', async ({
  page,
}, info) => {
  const path = info.outputPath('sales.csv');
  writeFileSync(path, 'a,b');
  await button(page, 'Attach').tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^File/).tap();
  // Given as a path and not as a buffer, so that the browser refers to the file on disk, which can
  // change afterwards.
  await (await chooser).setFiles(path);
  await expect(page.getByText('sales.csv')).toBeVisible();
  writeFileSync(path, 'a,b,c');
  // Moves the modification time far into the past, so that it differs even if both writes fall
  // into the same tick of the file system's clock.
  utimesSync(path, 1, 1);
  await button(page, 'Send').tap();
  await expect(page.getByText('The file could not be read. Attach it again.')).toBeVisible();
});

test('what was said before the microphone dropped out is written down', async ({
  page,
  service,
}) => {
  service.control.stateOf(dictation).willHear('How are sales?');
  // Wraps `getUserMedia` so that a later `unplug` event stops the tracks of the stream. It must be
  // in place before the recording opens the microphone. `bind` is needed because the browser's
  // method fails without its `mediaDevices`.
  await page.evaluate(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (constraints) => {
      const stream = await open(constraints);
      addEventListener('unplug', () => stream.getTracks().forEach((track) => track.stop()));
      return stream;
    };
  });
  expect(await asksBeforeReload(page)).toBe(false);
  const finger = await startTalking(page);
  await expect.poll(() => asksBeforeReload(page)).toBe(true);
  // The tracks end while the finger is still down, so the text has to come from what was recorded
  // until then.
  await page.evaluate(() => dispatchEvent(new Event('unplug')));
  await finger.lift();
  await expect(page.getByRole('textbox')).toHaveValue('How are sales?');
});

test('a photo zooms on a double tap, and closes on a drag only while unzoomed', async ({
  page,
}) => {
  await attach(page, /^Photo/, [PHOTO]);
  await button(page, 'Open photo').tap();
  const image = page.getByTestId('viewer-image');
  // An image without a box counts as width 0, so polling goes on instead of failing.
  const width = async () => Math.round((await image.boundingBox())?.width ?? 0);
  async function dragDown() {
    const finger = await fingerOn(page.getByRole('dialog'));
    await finger.moveBy(160);
    await finger.lift();
  }

  await expect.poll(width).toBe(402);
  await page.mouse.dblclick(200, 400);
  // 402 pixels zoomed 2.4 times are 964.8, rounded to 965.
  await expect.poll(width).toBe(965);
  // Must leave the viewer open, or the double tap that follows would have no image to bring back
  // to 402.
  await dragDown();
  await page.mouse.dblclick(200, 400);
  await expect.poll(width).toBe(402);
  await dragDown();
  await expect(image).toHaveCount(0);
});

test('the field grows with its text up to a limit, and shrinks again', async ({ page }) => {
  const field = page.getByRole('textbox');
  // One line takes 38 pixels and three take 78, so each further line adds 20. Ten would need 218
  // but stop at 115. The single line comes last to show the field shrinking.
  for (const [lines, height] of [
    [3, 78],
    [10, 115],
    [1, 38],
  ] as const) {
    await field.fill(Array.from({ length: lines }, () => 'line').join('\n'));
    await expect(field).toHaveCSS('height', `${height}px`);
  }
});

test('a blocked microphone is explained', async ({ playwright, service }) => {
  // Whether the microphone is blocked is settled when a browser is launched, so this test needs
  // its own. `await using` closes it at the end, also after a failure.
  await using browser = await playwright.chromium.launch(BLOCKED_MICROPHONE);
  const page = await browser.newPage();
  await openSignedIn(page, service, { path: '/?section=Composer' });
  await button(page, 'Record your request').press('Enter');
  await expect(page.getByText('Microphone access is blocked')).toBeVisible();
});

test('holding dictates, sliding left cancels, and silence gets a message', async ({
  page,
  service,
}) => {
  async function hold(slide = 0) {
    const finger = await startTalking(page);
    await finger.moveBy(slide, 'x');
    await finger.lift();
    // Waits until the recording controls are gone, so that the next hold starts afresh.
    await expect(button(page, 'Cancel')).toHaveCount(0);
  }

  service.control.stateOf(dictation).willHear(' ');
  await hold();
  await expect(page.getByText('Speech not recognised')).toBeVisible();

  service.control.stateOf(dictation).willHear('How are sales?');
  // Sliding 120 pixels to the left cancels and leaves the field empty, while the 40 below are too
  // few to cancel and the text arrives.
  await hold(-120);
  await expect(page.getByRole('textbox')).toHaveValue('');
  await hold(-40);
  await expect(page.getByRole('textbox')).toHaveValue('How are sales?');
});
