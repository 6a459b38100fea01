/*
 * Checks the weekly report's deck under faults: a request to its editor, the undoing of that
 * request's changes, and the sharing of its PDF. Both tests enter through openSlides and pass
 * their send steps to the helpers of faults.ts. The editor test needs its order, since the undo
 * works on the version that the one successful request has made.
 */
import type { Page } from '@playwright/test';
import type { RunningService } from '../../service/start.ts';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

async function openSlides(page: Page, service: RunningService) {
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await page.getByText('The week in numbers').click();
}

test('a request to the deck editor, and undoing it', async ({ page, service }) => {
  const { control } = service;
  const field = page.getByPlaceholder('What should change in the report?');
  await openSlides(page, service);
  await button(page, 'Edit with AI').click();
  await field.fill('Shorter, please');
  await attachFile(page);
  const send = () => button(page, 'Send').click();
  // The draft consists of a text and an attached file. Both must outlast a failure, because send()
  // only clicks and does not fill anything in again.
  await underEachFault(control, {
    requests: /POST \S+\/editor\/messages$/,
    send,
    async failed() {
      await expect(button(page, FAILURE)).toBeVisible();
      await expect(field).toHaveValue('Shorter, please');
      await expect(button(page, 'Remove')).toBeEnabled();
    },
  });
  await send();
  await button(page, 'Version history').click();

  const undo = {
    requests: '/editor/restore',
    async send() {
      await button(page, 'Undo these changes').click();
      await button(page, 'Roll back').click();
    },
  };
  await underEachFault(control, {
    ...undo,
    // Looks inside the dialog, because this failure is shown where the rollback was confirmed and
    // not as a toast.
    failed: () => expect(page.getByRole('dialog').getByText(FAILURE)).toBeVisible(),
  });
  await switchInMidRequest(page, control, {
    ...undo,
    async leave() {
      await expect(button(page, 'Roll back')).toBeHidden();
      await button(page, 'Close presentation').click();
      await page.getByTestId('report-editor-back').click();
      // The report's view and the editor above it both have a "Close presentation" button. Waiting
      // for the dialog to go makes the next click reach the one that remains.
      await expect(page.getByRole('dialog')).toBeHidden();
      await button(page, 'Close presentation').click();
    },
  });
  expect(await page.getByText('Changes undone').count()).toBe(0);
});

test('a report’s PDF', async ({ page, service }) => {
  const { control } = service;
  const requests = /week-deck\/files\/en\?/;
  const send = () => button(page, 'Share PDF').click();
  // The prefetch must not fill the cache.
  const heal = control.gateway(requests);
  await openSlides(page, service);
  // The prefetch must have been asked for before the fault is lifted. Otherwise it could arrive
  // afterwards, succeed and leave the later rounds without a request to disturb.
  await expect.poll(() => control.requests(requests)).toHaveLength(1);
  heal();
  await underEachFault(control, {
    requests,
    send,
    faults: TRANSPORT_FAULTS,
    needsReply: true,
    failed: () => expect(toast(page).last()).toHaveText('Could not open the PDF. Try again.'),
  });
  // Starts listening before the click, since a download that began earlier than the wait would be
  // missed.
  const saved = page.waitForEvent('download');
  await send();
  await saved;
});
