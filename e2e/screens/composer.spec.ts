/*
 * Takes the composer through its attachment sheet, a pending and a finished pick, the image
 * viewer, the attachment limit and a dictation that fails once. It is one long test because the
 * states build on one another: the viewer needs the attached photo, and the retry needs the
 * recording that was kept.
 */
import { readFileSync } from 'node:fs';
import { FAKE_MICROPHONE } from '../support/microphone.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } }, launchOptions: FAKE_MICROPHONE });

const PHOTO = { name: 'a.png', mimeType: 'image/png', buffer: readFileSync('assets/app-icon.png') };
const table = (name: string) => ({ name, mimeType: 'text/csv', buffer: Buffer.from('a,b') });

test('the composer with attachments, the image viewer and a dictation', async ({ tour }) => {
  const { page, control, open, tab, press, text, button, look, leave } = tour;
  async function attach(row: 'chat.attachPhoto' | 'chat.attachFile', files: (typeof PHOTO)[]) {
    await press('chat.attachTitle');
    // Starts listening before the click, as the event could otherwise fire unheard.
    const chooser = page.waitForEvent('filechooser');
    await text(row).click();
    await (await chooser).setFiles(files);
  }
  await open();
  await tab('tab.chat');
  await press('chat.attachTitle');
  await look('composer-attach', text('chat.attachFileSub'));
  await leave(text('chat.attachFileSub'));

  await attach('chat.attachPhoto', [PHOTO]);
  await button('chat.attachOpenPhoto').waitFor();
  await press('chat.attachTitle');
  const chooser = page.waitForEvent('filechooser');
  await text('chat.attachPhoto').click();
  // This chooser gets no files, so the pick stays pending and the loading state lasts until it is
  // cancelled.
  await chooser;
  await look(
    'composer-arriving',
    page.getByRole('progressbar', { name: tour.t('common.loading') }),
  );
  await press('common.cancel');
  await attach('chat.attachFile', [table('2026-12 Mindal Abay, Dostyk, Esil.csv')]);
  await look('composer-attachments', page.getByText(/^2026-12/));
  await press('chat.attachOpenPhoto');
  await look('composer-viewer', page.getByTestId('viewer-image'));
  await leave(page.getByTestId('viewer-image'));
  // A photo and a table are attached already, so these four would make six, which brings up the
  // limit.
  await attach('chat.attachFile', ['1.csv', '2.csv', '3.csv', '4.csv'].map(table));
  await look('composer-limit', text('chat.attachLimit'));

  await button('reportEditor.microphone').press('Enter');
  await look('composer-recording', button('reportEditor.stopRecording'));
  const heal = control.cut('POST /transcriptions');
  await button('reportEditor.stopRecording').press('Enter');
  await look('composer-recording-kept', text('chat.voiceKept'));
  heal();
  // The hold has to be in place before the retry sends its request, or the transcribing state
  // could pass before it is looked at.
  const release = control.hold('POST /transcriptions');
  await press('chat.retry');
  await look('composer-transcribing', text('chat.transcribing'));
  release();
});
