/*
 * Follows connected sources through their life: connecting, loading history, repairing,
 * refreshing, changing tables, uploading a file and disconnecting. The scenarios steer the service
 * from outside, pausing or stepping its jobs, refusing or holding requests and, for the long list,
 * writing bindings straight into its state. A control has to be set before the action it affects,
 * and the returned function ends the refusal, hold or cut. Screen text and the request log
 * together confirm the result.
 */
import { writeFile } from 'node:fs/promises';
import { createBinding } from '../../service/groups/data/binding.ts';
import { sourceBindings } from '../../service/groups/data/sourceBindings.ts';
import { systemOf } from '../../service/groups/data/systems.ts';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { PHONE } from '../support/phone.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { openData } from './dataScreens.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('connects after a wrong password, follows the history and disconnects', async ({
  page,
  service,
}) => {
  const { control } = service;
  // Jobs don't move on by themselves at this pace, so the history stands still until stepJobs
  // advances it and the percentage can be checked exactly.
  control.paceJobs(Infinity);
  const healCatalogue = control.refuse('GET /catalog/');
  await openSignedIn(page, service);
  await openData(page, /^Mindal Navoi/, 'Connect a source');
  await expect(page.getByText('Could not load the list')).toBeVisible();
  healCatalogue();
  await press(page, 'Retry', /^iiko A restaurant/);

  await page.getByLabel('Server').fill('pos.example.com');
  await page.getByLabel('Login').fill('api');
  await page.getByLabel('Password').fill('wrong-one');
  // So short that the outcome starts below the fold.
  await page.setViewportSize({ width: 402, height: 480 });
  await press(page, 'Connect');
  await expect(page.getByText('The system did not accept these details.')).toBeInViewport();
  // Restores the phone size, so the remaining steps run on the usual layout and not on the
  // shortened one.
  await page.setViewportSize(PHONE.viewport);
  await page.getByLabel('Password').fill('right-one');
  await press(page, 'Connect');
  await expect(page.getByLabel('Password')).toBeHidden();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('right-one');

  // Ten steps of the history job show up as 25% done, so the number below depends on this
  // argument.
  control.stepJobs('history', 10);
  await press(page, 'iiko. Loading history…');
  await expect(page.getByText('25% done')).toBeVisible();
  // While the deletion is held, the source must remain in the list. It goes away after the service
  // has answered, not on the press.
  const disconnect = control.hold(/^DELETE /);
  await press(page, 'Disconnect system');
  await page.getByRole('dialog').getByRole('button', { name: 'Disconnect system' }).click();
  await press(page, 'Back');
  await expect(button(page, /^iiko\./)).toBeVisible();
  disconnect();
  await expect(page.getByText('System disconnected')).toBeVisible();
  await expect(button(page, /^iiko\./)).toBeHidden();
  // Exactly one deletion may be sent. The dot at the end of the pattern demands at least one
  // character, so an empty binding_id wouldn't match.
  expect(control.requests(/^DELETE .*point_id=navoi&binding_id=./)).toHaveLength(1);
});

test('repairs a source found in the status sheet, then reloads a period', async ({
  page,
  service,
}) => {
  const { control } = service;
  control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await openData(
    page,
    /^Needs attention: 3/,
    'Mindal Dostyk. iiko. Sign in again',
    'iiko. Sign in again',
    'Sign in again',
  );
  await page.getByLabel('Password').fill('new-one');
  // Refuses the reading of the list but not the saving, which uses another method. The save
  // therefore succeeds and the refresh after it fails, and the screen has to report both.
  const healList = control.refuse(/^GET .*\/connections$/);
  await press(page, 'Save');
  await expect(page.getByText('Settings saved').last()).toBeVisible();
  // Comparing with an array of one entry also checks that the settings were sent once.
  expect(control.requests('PUT /orgs/mindal/connections')).toMatchObject([
    { body: { credentials: { password: 'new-one' }, config: {} } },
  ]);

  await expect(button(page, 'Retry')).toBeVisible();
  healList();
  await press(page, 'Retry', 'Refresh now');
  await page.getByRole('radio', { name: 'Last 30 days' }).click();
  await expect(page.getByText('Loading will take about 45 min.')).toBeVisible();
  await press(page, 'Refresh');
  await expect(button(page, /Refreshing…/)).toBeDisabled();

  await press(page, 'Back');
  await expect(button(page, 'iiko. Working')).toBeVisible();
  await press(page, 'Back');
  // The sheet counted 3 at the start. Repairing one source brings the count to 2 when returning to
  // it.
  await expect(page.getByText('Needs attention: 2')).toBeVisible();
});

test('a status sheet with hundreds of sources can be scrolled to the last', async ({
  page,
  service,
}) => {
  const { control } = service;
  const [org] = control.world.organisations;
  const system = systemOf('weather');
  // Narrows both values for the type checker and stops with a clear message if the sample data no
  // longer has them.
  if (!org || !system) throw new Error('The sample data has changed');
  control.paceJobs(Infinity);
  const bindings = control.stateOf(sourceBindings);
  const connectedAt = new Date().toISOString();
  // Adds 200 loading sources directly to the service state, much faster than connecting them on
  // screen. With the jobs paused they stay in that state, and the sheet still counts 3 that need
  // attention.
  for (let n = 1; n <= 200; n += 1) {
    const loading = createBinding({ system, pointId: 'abay', connectedAt });
    bindings.add(org, loading, { orgId: org.id, personId: 'aigerim' });
  }
  await openSignedIn(page, service);
  await openData(page, /^Needs attention: 3/);
  // Wheel events go to whatever lies under the pointer, so it is first placed over the sheet.
  await page.getByText('Problems with loading · 3').hover();
  // One turn of the wheel may not reach the end of a long list, so scrolling and checking repeat
  // together. The 200 ms limit keeps each failed try short.
  await expect(async () => {
    await page.mouse.wheel(0, 10_000);
    await expect(button(page, /^Mindal Esil. iiko/)).toBeInViewport({ timeout: 200 });
  }).toPass();
});

test('changes the tabs of a spreadsheet and accepts new database columns', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^Plan and budget/, 'Settings', /^Tabs/);
  await page.getByRole('switch', { name: 'Budget' }).click();
  await page.getByRole('switch', { name: 'Suppliers' }).click();
  // A newly added tab can't be saved until it says what it holds. Filling in the description below
  // enables the button.
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByLabel('What is in this tab: Suppliers').fill('Prices');
  await press(page, 'Save');
  await page.getByText('Data from the removed tabs').waitFor();
  // The first Save brings up a notice about data from the removed tab, and the second one
  // confirms. The log check below expects a single request for the two presses.
  await press(page, 'Save');
  await expect(page.getByRole('switch')).toHaveCount(0);
  // Budget was switched off and Suppliers on, so the body lists Plan and Suppliers. It is the full
  // new set of tabs, not just the change.
  expect(service.control.requests(/^PUT .*sheet-tabs/)).toMatchObject([
    { body: { tables: [{ name: 'Plan' }, { name: 'Suppliers', header_row: 1 }] } },
  ]);

  await press(page, 'Back', /^PostgreSQL/, 'Add new columns');
  await expect(page.getByText('New columns are available')).toBeHidden();
});

test('a large 1C file that loses the connection can be sent again', async ({ page, service }) => {
  const { control } = service;
  control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^1C/, /^Upload export/);

  // On disk: a buffer of this size takes the page many seconds to decode.
  const file = test.info().outputPath('base.dt');
  // Writes 4 × 1,048,576 = 4,194,304 bytes, the size that the progress text below shows as 4.0 MB.
  await writeFile(file, Buffer.alloc(4 * 1_048_576));
  async function choose() {
    // Waiting for the chooser starts before the press, since the event could otherwise fire before
    // anyone listens.
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Choose file');
    await (await chooser).setFiles(file);
  }

  const browser = await page.context().newCDPSession(page);
  // Sets the upload speed in bytes per second through the browser's debugging protocol, which
  // needs a Chromium browser. A value of -1 turns the limit off.
  const limitUpload = (uploadThroughput: number) =>
    browser.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput,
    });
  await browser.send('Network.enable');

  // At 100,000 bytes per second the file needs about 42 seconds, long enough to see partial
  // progress and break the connection midway.
  await limitUpload(100_000);
  await choose();
  await expect(page.getByText(/^\d+\sKB \/ 4\.0\sMB$/)).toBeVisible();
  // The browser itself tries again when a reused connection breaks.
  const reconnect = control.cut(/^POST .*onecdt/);
  // The cut is in place before the open connections are dropped, so an automatic second try by the
  // browser fails too and the error reaches the page.
  control.dropConnections();
  await limitUpload(-1);
  await expect(page.getByText('Can’t reach the server.').last()).toBeVisible();
  // Ends the cut before the file is chosen again, so the second upload can get through at full
  // speed.
  reconnect();

  await choose();
  await expect(button(page, 'The file is being processed…')).toBeDisabled();
  await expect(page.getByText('Waiting to be processed').last()).toBeVisible();
  // Processing stayed paused so that the waiting state could be seen. A pace of 0 lets the job
  // finish and the totals appear.
  control.paceJobs(0);
  await expect(page.getByText(/^Tables: 38, records: 4\s661$/)).toBeVisible();
});
