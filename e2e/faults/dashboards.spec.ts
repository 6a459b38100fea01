import type { Page } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { holdFor, pickFromMenu } from '../support/dashboardScreen.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';
import {
  closeSheets,
  FAILURE,
  switchInMidRequest,
  toast,
  TRANSPORT_FAULTS,
  underEachFault,
} from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

async function expectOnlyTalDashboards(page: Page) {
  await expect(toast(page).filter({ hasNotText: FAILURE })).toHaveCount(0);
  await page.getByRole('tab', { name: 'Dashboards' }).click();
  await expect(button(page, 'Choose dashboard')).toContainText('Shops');
  await button(page, 'Choose dashboard').click();
  await expect(page.getByRole('dialog')).toContainText('Shops');
  await expect(page.getByRole('dialog')).not.toContainText(/Stoves|Kitchen/);
}

test('copying, hiding and renaming in the classic picker', async ({ page, service }) => {
  const { control } = service;
  const name = field(page);
  await openSignedIn(page, service);
  await button(page, 'Choose dashboard').click();
  await button(page, 'New dashboard').click();
  await button(page, 'From an existing dashboard').click();
  await page.getByText('Pick a base dashboard').waitFor();
  await button(page, 'Kitchen and stock').click();
  await name.fill('Stoves');
  await underEachFault(control, {
    requests: /^POST .*dashboards$/,
    send: () => button(page, 'Create dashboard').click(),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(name).toHaveValue('Stoves');
    },
  });
  await button(page, 'Create dashboard').click();
  await expect(page.getByRole('dialog')).toHaveCount(1);

  await underEachFault(control, {
    requests: '/hidden',
    faults: TRANSPORT_FAULTS,
    async send() {
      await holdFor(button(page, 'Almaty'), button(page, 'Hide'));
      await button(page, 'Hide').click();
    },
    async failed() {
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(button(page, /^Hidden/)).toHaveCount(0);
    },
  });

  await holdFor(button(page, 'Almaty'), button(page, 'Rename'));
  await button(page, 'Rename').click();
  await name.fill('Stoves in Almaty');
  const rename = { requests: 'PATCH', send: () => button(page, 'Save').click() };
  await underEachFault(control, {
    ...rename,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(name).toHaveValue('Stoves in Almaty');
    },
  });
  await switchInMidRequest(page, control, { ...rename, leave: () => closeSheets(page) });
  await expectOnlyTalDashboards(page);
});

test('a folder, access and a new dashboard in the support team’s picker', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'Choose dashboard').click();
  await pickFromMenu(page, 'dash-group-cities', 'rename');
  const name = field(page);
  await name.fill('Towns');
  await underEachFault(control, {
    requests: '/dashboard-folders/',
    send: () => button(page, 'Save').click(),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(name).toHaveValue('Towns');
    },
  });
  await button(page, 'Save').click();
  await expect(button(page, 'Towns, 1')).toBeVisible();

  control.garble('/grants', undefined, 1);
  await pickFromMenu(page, 'dash-row-kitchen', 'access');
  await page.getByText('Could not load who sees the dashboard').click();
  const elena = page.getByRole('checkbox', { name: /Elena/ });
  await elena.click();
  await underEachFault(control, {
    requests: /^PUT .*grants$/,
    send: () => button(page, /^Save for/).click(),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(elena).not.toBeChecked();
    },
  });
  await button(page, 'Back').click();

  await button(page, 'New dashboard').click();
  await button(page, /^From scratch/).click();
  await name.fill('Stoves');
  await button(page, 'Next').click();
  const create = { requests: /^POST .*dashboards$/, send: () => button(page, 'Create').click() };
  await underEachFault(control, {
    ...create,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(page.getByText('Stoves')).toBeVisible();
    },
  });
  await switchInMidRequest(page, control, { ...create, leave: () => closeSheets(page) });
  await expectOnlyTalDashboards(page);
});

test('a public link', async ({ page, service }) => {
  const { control } = service;
  control.garble(/^GET .*dashboards$/);
  await openSignedIn(page, service);
  await page.getByText('Could not load widgets.').waitFor();
  control.heal();
  await page.getByText('Retry').click();

  control.garble('/public-links', undefined, 1);
  await page.getByTestId('dashboard-header-menu').click();
  await page.getByRole('menuitem', { name: 'Share' }).click();
  await page.getByText('Could not load links').click();
  control.garble('/public-links/', undefined, 1);
  await button(page, /^Open link analytics/).click();
  await page.getByText('Could not load view history').click();
  await expect(page.getByTestId('link-visit').first()).toBeVisible();

  await underEachFault(control, {
    requests: 'DELETE',
    faults: TRANSPORT_FAULTS,
    async send() {
      await button(page, 'Revoke link').click();
      await page.getByText('Revoke access through this link?').waitFor();
      await button(page, 'Revoke link').click();
    },
    async failed() {
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(page.getByText('About this link')).toBeVisible();
    },
  });
  await button(page, 'Back').click();

  const week = page.getByRole('radio', { name: '7 days' });
  await week.click();
  const create = { requests: /^POST .*links$/, send: () => button(page, 'Create link').click() };
  await underEachFault(control, {
    ...create,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(week).toBeChecked();
    },
  });
  await switchInMidRequest(page, control, { ...create, leave: () => closeSheets(page) });
  await expectOnlyTalDashboards(page);
});
