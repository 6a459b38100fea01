/*
 * Takes the report schedules on the Pulse tab through failing requests, unreadable replies and an
 * organisation switch made while a request is under way. A test opens the schedules, then hands
 * underEachFault or switchInMidRequest a request pattern, a step that sends it and the checks that
 * follow. The checks expect typed text to survive a failure, which lets the same send step run
 * again without refilling the form. Steps within a test build on each other: a name typed before
 * the faults is saved after them, and the schedule is then looked up by it.
 */
import type { Page } from '@playwright/test';
import type { RunningService } from '../../service/start.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { switchOrganisation } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Sets the job pace before the client opens, so it already holds when the page starts work. A
 * fault that should hit the first load of the schedules must be set before this call.
 */
async function openSchedules(page: Page, service: RunningService) {
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await button(page, 'Schedule').click();
}

test('a changed schedule, and its deletion', async ({ page, service }) => {
  const { control } = service;
  const name = page.getByRole('textbox', { name: 'Name' });
  await openSchedules(page, service);
  await button(page, 'Edit: Yesterday in numbers').click();
  await name.fill('Mornings');
  // Serves both saving and deleting, since either failure must leave the edit form open with the
  // unsaved name. The check takes the last toast because a Playwright text assertion rejects a
  // locator that matches several elements.
  const failed = async () => {
    await expect(toast(page).last()).toHaveText(FAILURE);
    await expect(button(page, 'Save changes')).toBeEnabled();
    await expect(name).toHaveValue('Mornings');
  };
  await underEachFault(control, {
    requests: 'PATCH /orgs/mindal/report-schedules/',
    send: () => button(page, 'Save changes').click(),
    failed,
  });

  const deletion = {
    requests: 'DELETE /orgs/mindal/report-schedules/',
    async send() {
      await button(page, 'Delete schedule').click();
      await button(page, 'Remove').click();
    },
  };
  // A failed deletion must not discard the edit: the name kept through these rounds is the one
  // that the next click saves.
  await underEachFault(control, { ...deletion, faults: TRANSPORT_FAULTS, failed });
  await button(page, 'Save changes').click();
  await expect(name).toBeHidden();

  // Finding the row as "Mornings" also proves that the save reached the list.
  await button(page, 'Edit: Mornings').click();
  await switchInMidRequest(page, control, {
    ...deletion,
    async leave() {
      // The confirmation must be gone before the form is closed, so that the click on "Close" does
      // not meet an open dialog.
      await expect(button(page, 'Remove')).toBeHidden();
      await button(page, 'Close').click();
    },
  });
  // Reads the count once. A retrying toHaveCount(0) would also pass after a message had been shown
  // and had faded.
  expect(await page.getByText('Schedule deleted').count()).toBe(0);
});

test('schedules without the names of their recipients', async ({ page, service }) => {
  // Set before the page opens, so that the first request for the members fails.
  const heal = service.control.gateway('GET /orgs/mindal/members');
  await openSchedules(page, service);
  await expect(button(page, 'Edit: Yesterday in numbers')).toBeVisible();
  // Names that could not be loaded must not be presented as an empty list of recipients.
  await expect(page.getByText('No recipients')).toHaveCount(0);
  heal();
  await button(page, /^Couldn’t refresh/).click();
  // The name may also be in hidden elements, so only visible matches count, and the first of them
  // is enough.
  await expect(page.getByText('Aigerim').filter({ visible: true }).first()).toBeVisible();
});

test('a new report and its theme', async ({ page, service }) => {
  // Triples the timeout, as two series of faults and two switches run in this one test.
  test.slow();
  const { control } = service;
  const question = page.getByRole('textbox', { name: 'What should the report cover?' });
  const wishes = page.getByRole('textbox', { name: 'Your wishes' });
  await openSchedules(page, service);
  await button(page, 'Create').click();
  await button(page, /Scheduled report/).click();
  await question.fill('Voids by waiter');
  await page.getByTestId('report-theme-custom').click();
  await wishes.fill('Green');
  await underEachFault(control, {
    requests: 'POST /orgs/mindal/report-themes',
    send: () => button(page, 'Build theme').click(),
    async failed() {
      await expect(toast(page).last()).toHaveText(FAILURE);
      await expect(button(page, 'Build theme')).toBeEnabled();
      await expect(wishes).toHaveValue('Green');
    },
  });
  await button(page, 'Back').click();

  const start = {
    requests: 'POST /orgs/mindal/report-schedule-previews',
    send: () => button(page, 'Build report').click(),
  };
  await underEachFault(control, {
    ...start,
    // The failure replaces the form, so each round has to go back to it. That step also puts
    // "Build report" within reach of the next send.
    async failed() {
      await expect(page.getByText('Could not build report')).toBeVisible();
      await button(page, 'Back').click();
      await expect(question).toHaveValue('Voids by waiter');
    },
  });
  async function openNewReport() {
    await page.getByRole('tab', { name: /Pulse/ }).click();
    await button(page, 'Create').click();
    await button(page, /Scheduled report/).click();
  }
  const leave = () => button(page, 'Close').click();
  // Here the start fails while another organisation is open. The draft must still be there after
  // the return to Mindal.
  await switchInMidRequest(page, control, { ...start, leave, fails: true });
  await switchOrganisation(page, 'Mindal');
  await openNewReport();
  await expect(question).toHaveValue('Voids by waiter');

  // The same switch with a start that is not made to fail: neither a schedule nor a dialog of
  // Mindal's may turn up in the other organisation.
  await switchInMidRequest(page, control, { ...start, leave });
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await expect(page.getByText('No schedules yet')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('unreadable schedules, recipients and latest issue', async ({ page, service }) => {
  const { control } = service;
  // The last argument limits each garbling to one request, so every retry below gets a readable
  // reply.
  control.garble(/GET \S+\/report-schedules$/, undefined, 1);
  control.garble('/eligible-recipients', undefined, 1);
  control.garble('/latest-issue', [], 1);
  await openSchedules(page, service);
  await button(page, 'Retry').click();
  await button(page, 'Edit: The week in numbers').click();
  // Being in the viewport is stricter than being visible: the notice must be seen without
  // scrolling.
  await expect(button(page, 'Could not check access. Retry')).toBeInViewport();
  await button(page, 'Could not check access. Retry').click();
  await button(page, 'View report').click();
  await expect(toast(page).last()).toHaveText(FAILURE);
  await button(page, 'View report').click();
  await expect(button(page, 'Open slide 1 of 5')).toBeVisible();
});
