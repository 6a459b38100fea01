import type { Locator, Page } from '@playwright/test';
import type { Control } from '../../service/control.ts';
import type { Requests } from '../../service/http/faults.ts';
import { openData } from '../data/dataScreens.ts';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });
test.describe.configure({ timeout: 120_000 });

const faults = TRANSPORT_FAULTS;

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });
const note = (page: Page) => page.getByRole('alert').filter({ hasText: FAILURE });

/** The failure's message is shown, and the input still holds what was typed. */
async function keeps(message: Locator, input: Locator, typed: string) {
  await expect(message).toHaveText(FAILURE);
  await expect(input).toBeEditable();
  await expect(input).toHaveValue(typed);
}

async function confirm(page: Page, name: string) {
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, name);
  await page.getByRole('dialog').getByRole('button', { name }).click();
}

/** The save's screens have closed by the time its reply arrives, and the reply brings nothing up. */
async function switchesQuietly(
  page: Page,
  control: Control,
  save: { requests: Requests; send(): Promise<void> },
) {
  await switchInMidRequest(page, control, { ...save, underneath: true });
  // Read once: a toast would go by itself while an assertion retries.
  expect(await toast(page).filter({ hasNotText: FAILURE }).allTextContents()).toEqual([]);
  expect(await page.getByRole('dialog').count()).toBe(0);
  await button(page, 'Switch organization: Tal Market').click({ trial: true });
}

test('a new point and its city', async ({ page, service }) => {
  const { control } = service;
  const name = field(page, 'Location name');
  const send = () => press(page, 'Add location');
  const failed = () => keeps(toast(page), name, 'Mindal Arbat');
  await openSignedIn(page, service, { as: 'marina', org: 'mindal' });
  await openData(page, '+ Add location');
  await name.fill('Mindal Arbat');
  control.garble('GET /geo/countries', undefined, 1);
  control.garble('GET /geo/places', undefined, 1);
  await press(page, 'City, Not set', 'Retry', 'Kazakhstan', 'Retry', 'Almaty');

  await underEachFault(control, { requests: 'POST /cities/', send, failed });
  const requests = 'POST /orgs/mindal/points';
  await underEachFault(control, { requests, send, failed });
  await switchesQuietly(page, control, { requests, send });
  await openData(page);
  await expect(page.getByText(/^3 locations/)).toBeVisible();
});

test('the link to a client of the console', async ({ page, service }) => {
  const input = page.getByRole('textbox', { name: /^Link to the client/ });
  const save = { requests: 'PUT /orgs/mindal/agent-client', send: () => press(page, 'Save') };
  await openSignedIn(page, service, { as: 'marina', org: 'mindal' });
  await openData(page, 'Relink');
  await input.fill('client-7');
  const failed = () => keeps(toast(page), input, 'client-7');
  await underEachFault(service.control, { ...save, faults, failed });
  await switchesQuietly(page, service.control, save);
});

test('editing and deleting a point', async ({ page, service }) => {
  const { control } = service;
  const name = field(page, 'Name');
  const failed = () => keeps(toast(page), name, 'Centre');
  const remove = {
    requests: 'DELETE /orgs/mindal/points',
    send: () => confirm(page, 'Delete location'),
  };
  await openSignedIn(page, service);
  await openData(page, /^Mindal Navoi/, /^About the location/);
  await name.fill('Centre');
  const requests = 'PATCH /orgs/mindal/points';
  await underEachFault(control, { requests, faults, send: () => press(page, 'Save'), failed });
  await underEachFault(control, { ...remove, faults, failed });
  await switchesQuietly(page, control, remove);
});

test('binding a till', async ({ page, service }) => {
  const { control } = service;
  const departments = {
    requests: 'GET /orgs/mindal/kassas/departments',
    send: () => press(page, /^POS-4/),
  };
  async function failed() {
    await expect(toast(page)).toHaveText(FAILURE);
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(button(page, /^POS-4 Not connected/)).toBeVisible();
  }
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^About the location/);
  await underEachFault(control, { ...departments, failed });
  const send = () => press(page, /^POS-4/, 'Bar');
  await underEachFault(control, { requests: 'PUT /orgs/mindal/kassas', faults, send, failed });
  await switchesQuietly(page, control, departments);
});

test('the connect form, whose failure still shows once it has gone', async ({ page, service }) => {
  const { control } = service;
  const key = field(page, 'API key');
  const save = { requests: 'POST /orgs/mindal/connections', send: () => press(page, 'Connect') };
  await openSignedIn(page, service);
  await openData(page, /^Mindal Navoi/, 'Connect a source', /Bookings and guests/);
  await key.fill('wrong-key');
  const failed = () => keeps(note(page), key, 'wrong-key');
  await underEachFault(control, { ...save, faults, failed });
  await switchInMidRequest(page, control, { ...save, underneath: true });
  await expect(toast(page)).toHaveText(/did not accept these details/);
});

test('the spreadsheet wizard', async ({ page, service }) => {
  const { control } = service;
  const url = 'https://sheets.example/spreadsheets/d/plan';
  const link = field(page, 'Spreadsheet link');
  const description = field(page, 'What is in this tab: Plan');
  control.refuse('GET /catalog/custom-meta', {}, 1);
  await openSignedIn(page, service);
  await openData(page, /^Mindal Navoi/, 'Connect a source', /Google Sheets/, 'Retry');
  await link.fill(url);
  await underEachFault(control, {
    requests: 'POST /orgs/mindal/custom/gsheets',
    send: () => press(page, 'Check access'),
    failed: () => keeps(note(page), link, url),
  });
  await press(page, 'Check access');
  await page.getByRole('checkbox', { name: /^Plan/ }).click();
  await description.fill('Targets');
  const save = { requests: 'POST /orgs/mindal/connections', send: () => press(page, 'Connect') };
  const failed = () => keeps(note(page), description, 'Targets');
  await underEachFault(control, { ...save, faults, failed });
  await switchesQuietly(page, control, save);
});

test('the database wizard', async ({ page, service }) => {
  const probe = {
    requests: 'POST /orgs/mindal/custom/pgext',
    send: () => press(page, 'Check access'),
  };
  await openSignedIn(page, service);
  await openData(page, /^Mindal Navoi/, 'Connect a source', /PostgreSQL/);
  for (const label of ['Host', 'Database', 'User', 'Password'])
    await field(page, label).fill('db.example');
  const failed = () => keeps(note(page), field(page, 'Password'), 'db.example');
  await underEachFault(service.control, { ...probe, failed });
  await switchesQuietly(page, service.control, probe);
});

test('a spreadsheet’s tabs and settings', async ({ page, service }) => {
  const { control } = service;
  const [description, title] = [field(page, 'What is in this tab: Plan'), field(page, 'Name')];
  const send = () => press(page, 'Save');
  control.garble(/^GET .*\/settings$/, undefined, 1);
  control.garble('POST /orgs/mindal/custom/gsheets', undefined, 1);
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^Plan and budget/, 'Settings', 'Retry', /^Tabs/, 'Retry');
  await description.fill('Targets');
  await underEachFault(control, {
    requests: /^PUT .*sheet-tabs/,
    faults,
    send,
    failed: () => keeps(toast(page), description, 'Targets'),
  });
  await send();
  await expect(toast(page)).toHaveText('Tabs saved');
  await expect(description).toBeHidden();

  await press(page, 'Settings');
  await title.fill('Targets');
  const requests = /^PUT .*\/settings$/;
  const failed = () => keeps(note(page), title, 'Targets');
  await underEachFault(control, { requests, faults, send, failed });
  await expect(toast(page)).toBeHidden();
  await switchesQuietly(page, control, { requests, send });
});

test('a refresh of a period', async ({ page, service }) => {
  const month = page.getByRole('radio', { name: 'Last 30 days' });
  const start = {
    requests: /^POST .*\/bindings\/.*\/refresh$/,
    send: () => press(page, 'Refresh'),
  };
  service.control.garble(/^GET .*\/reconciliations$/, 'nonsense');
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^iiko\./, 'Refresh now');
  await month.click();
  async function failed() {
    await expect(toast(page)).toHaveText(FAILURE);
    await expect(month).toBeChecked();
  }
  await underEachFault(service.control, { ...start, faults, failed });
  await switchesQuietly(page, service.control, start);
});

test('new database columns, and disconnecting', async ({ page, service }) => {
  const { control } = service;
  const disconnect = {
    requests: 'DELETE /orgs/mindal/connections',
    send: () => confirm(page, 'Disconnect system'),
  };
  async function failed() {
    await expect(toast(page)).toHaveText(FAILURE);
    await expect(button(page, 'Add new columns')).toBeEnabled();
  }
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^PostgreSQL/);
  const send = () => press(page, 'Add new columns');
  await underEachFault(control, { requests: /^POST .*schema\/resolve/, send, failed });
  await underEachFault(control, { ...disconnect, faults, failed });
  await switchesQuietly(page, control, disconnect);
});

test('a 1C file', async ({ page, service }) => {
  const upload = {
    requests: /^POST .*onecdt/,
    async send() {
      const chooser = page.waitForEvent('filechooser');
      await press(page, 'Choose file');
      const file = { name: 'base.dt', mimeType: 'text/plain', buffer: Buffer.alloc(64) };
      await (await chooser).setFiles(file);
    },
  };
  // The row appears with the first state that can be read.
  service.control.garble(/^GET .*onecdt\/uploads/, undefined, 1);
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^1C/, /^Upload export/);
  const failed = () => expect(toast(page)).toHaveText(FAILURE);
  await underEachFault(service.control, { ...upload, failed });
  await switchesQuietly(page, service.control, upload);
});
