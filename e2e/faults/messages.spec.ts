/*
 * Follows an unsent or stopped message, with its file and pins, through the dock, the deck editor,
 * the chat and the agent dialogs. The rule throughout is that a message is either with the service
 * or back in the field, complete and never both. Jobs are given an endless pace where a test has
 * to stop them or leave them running, and `control.hold` keeps a request in flight while the user
 * moves on. Requests are counted before the next step, so that it acts on the right one.
 */
import type { Page } from '@playwright/test';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });
test.slow();

/**
 * Takes the last visible text box, since a screen may show another one beneath an open dialog.
 */
const field = (page: Page) => page.getByRole('textbox').filter({ visible: true }).last();
const file = (page: Page) => page.getByText('a.csv').filter({ visible: true }).last();
const openTab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).click();

test('a dashboard request is the same in the dock and the history, and a stop returns all of it', async ({
  page,
  service,
}) => {
  const { control } = service;
  control.paceJobs(Infinity);
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'AI editor').click();
  await button(page, 'Point at a place on the dashboard').click();
  await button(page, 'Tap a place on the dashboard').click({ position: { x: 70, y: 75 } });
  await page.getByTestId('dash-editor-bubble-input').fill('Make it light');
  await page.getByTestId('dash-editor-bubble-done').click();
  await attachFile(page);
  await field(page).fill('Add Average check');

  // Matched as a subset, so other properties may be present, but the arrays have to agree in
  // length: exactly one attachment and one pin.
  const whole = {
    prompt: 'Add Average check',
    attachments: [{ name: 'a.csv' }],
    anchors: [{ comment: 'Make it light' }],
  };
  // The request was put together in the dock and is sent from the history, so both have to work on
  // the same draft.
  await button(page, 'History').click();
  await expect(file(page)).toBeVisible();
  await button(page, 'Send').click();
  // Until the request arrives there is no last one and `?.` gives undefined, so the check is
  // polled.
  await expect.poll(() => control.requests('/change-jobs').at(-1)?.body).toMatchObject(whole);
  await button(page, 'Stop').click();
  await expect(field(page)).toHaveValue('Add Average check');
  // Nothing is typed, attached or pinned again, so this second request is whole only if the stop
  // gave everything back.
  await button(page, 'Send').click();
  // Without the wait for two, `at(-1)` could still be the first request, and the comparison would
  // prove nothing.
  await expect.poll(() => control.requests('/change-jobs')).toHaveLength(2);
  expect(control.requests('/change-jobs').at(-1)?.body).toMatchObject(whole);
});

test('a request to the deck editor returns whole after a stop, and never after closing in mid-send', async ({
  page,
  service,
}) => {
  const { control } = service;
  const SEND = /POST \S+\/editor\/messages$/;
  control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await openTab(page, /Pulse/);
  await page.getByText('The week in numbers').click();
  await button(page, 'Edit with AI').click();
  await field(page).fill('Shorter, please');
  await attachFile(page);
  await button(page, 'Send').click();
  await expect(page.getByTestId('report-editor').getByText('Shorter, please')).toBeVisible();
  await button(page, 'Stop').click();
  await expect(field(page)).toHaveValue('Shorter, please');
  await expect(button(page, 'Remove')).toBeVisible();

  const release = control.hold(SEND);
  await button(page, 'Send').click();
  // The service has to hold the second message before the editor is closed, or this would not be a
  // closing in mid-send.
  await expect.poll(() => control.requests(SEND)).toHaveLength(2);
  await page.getByTestId('report-editor-back').click();
  await button(page, 'Close presentation').click();
  release();
  await page.getByText('The week in numbers').click();
  await button(page, 'Edit with AI').click();
  // Stop shows that the message did arrive and is being worked on. The field must therefore be
  // empty and the file gone, or the user could send the same thing twice.
  await expect(button(page, 'Stop')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await expect(button(page, 'Remove')).toHaveCount(0);
});

test('a question that never arrived promises no push, and returns after New', async ({
  page,
  service,
}) => {
  const { control } = service;
  const START = /POST .*chat\/jobs$/;
  // Goes in before the page is opened, so that the timers the client sets are under the test's
  // control.
  await page.clock.install();
  control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await openTab(page, 'AI Chat');
  await field(page).fill('Revenue yesterday?');
  await attachFile(page);
  const release = control.hold(START);
  // The dot after the slash asks for at least one more character, so this cuts the look-up of a
  // single job and not a request that ends in `jobs`.
  control.cut(/GET .*chat\/jobs\/./);
  await button(page, 'Send').click();
  await expect.poll(() => control.requests(START)).toHaveLength(1);
  // Moves the page's clock 45 seconds on without waiting for them, while the question is still
  // held.
  await page.clock.fastForward(45_000);
  await expect(button(page, /Progress details/)).toBeVisible();
  await expect(page.getByText('We’ll send a push when it is ready')).toHaveCount(0);

  await button(page, 'New chat').click();
  // The cut comes before the held connection is dropped, so that a repeat by the client fails too
  // and the question surely never arrives.
  control.cut(START);
  control.dropConnections();
  release();
  await expect(field(page)).toHaveValue('Revenue yesterday?');
  await expect(file(page)).toBeVisible();
});

test('what is typed in a dialog outlives “Change” and a way back', async ({ page, service }) => {
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await openTab(page, /Agents/);
  await button(page, 'Late deliveries').waitFor();
  await field(page).fill('Send me the revenue every morning at 8:30');
  await button(page, 'Send').click();
  await button(page, 'Launch').waitFor();
  await field(page).fill('And the weather');
  await attachFile(page);
  await button(page, 'Change').click();
  // The text already typed stays in front, and the request for a change goes on a new line below
  // it.
  await expect(field(page)).toHaveValue(/^And the weather\nChange the assignment/);
  await button(page, 'Back').click();
  // While the dialog is still closing, `field` could pick its text box instead of the one on the
  // list.
  await expect(button(page, 'Back')).toBeHidden();
  await expect(field(page)).toHaveValue('');
  await page
    .getByRole('button', { name: /every morning/ })
    .first()
    .click();
  await expect(field(page)).toHaveValue(/^And the weather\nChange the assignment/);
  await expect(file(page)).toBeVisible();
});
