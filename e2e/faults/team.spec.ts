/*
 * Runs the management of people and dashboards through failing requests: invitations, a member's
 * details, a dashboard's name and locations, and leaving or deleting the account. Most steps go
 * through underEachFault, where the check after a failure also restores the starting point for the
 * next round. Removals are repeated with an organisation switch in mid-request, after which no
 * success message may be on the page. One test sends no faults at all but lets a colleague delete
 * the same things first.
 */
import type { Page } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openFromProfile } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

const failureShown = (page: Page) => expect(toast(page).last()).toHaveText(FAILURE);

/**
 * Returns once the dialog has closed, whatever became of the request, so callers look for the
 * outcome on the page beneath. The exact name keeps a short action such as "Remove" from matching
 * longer labels in the dialog.
 */
async function confirm(page: Page, trigger: string | RegExp, action: string) {
  await button(page, trigger).click();
  await page.getByRole('dialog').getByRole('button', { name: action, exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('an invitation, and deleting it', async ({ page, service }) => {
  const { control } = service;
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await button(page, 'Invite a teammate').click();
  await page.getByRole('textbox', { name: 'Who is the link for' }).fill('Timur');
  await button(page, 'Continue').click();
  await page.getByRole('checkbox', { name: 'Almaty' }).click();
  const send = () => button(page, 'Create').click();
  await underEachFault(control, {
    requests: 'POST /orgs/mindal/invites',
    send,
    failed: () => failureShown(page),
  });
  // The form still holds its name and dashboard after the failed rounds, so this click alone
  // creates the link.
  await send();
  // The label joins the name typed, the role and the one dashboard ticked, which proves that none
  // of them was lost.
  await expect(page.getByText('Timur · Editor · Almaty')).toBeVisible();
  await button(page, 'Done').click();

  const deletion = {
    requests: 'DELETE /orgs/mindal/invites/',
    send: () => confirm(page, /^Delete link:/, 'Delete link'),
  };
  await underEachFault(control, {
    ...deletion,
    faults: TRANSPORT_FAULTS,
    async failed() {
      await failureShown(page);
      // The link has to be back in the list after a failure. The next round needs its delete
      // button again.
      await expect(page.getByText('Waiting to join · 1')).toBeVisible();
    },
  });
  await switchInMidRequest(page, control, {
    ...deletion,
    leave: () => button(page, 'Back').click(),
  });
  expect(await page.getByText('Link deleted').count()).toBe(0);
});

test('a member’s name, role, dashboards and removal', async ({ page, service }) => {
  const { control } = service;
  // Spoils only the first request for Elena's history, so that "Retry" succeeds.
  control.garble('/elena/activity', undefined, 1);
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await button(page, /^Elena/).click();
  await expect(page.getByText(/Couldn’t load the history/)).toBeVisible();
  await button(page, 'Retry').click();
  await expect(button(page, 'Usage history')).toBeVisible();

  const almaty = page.getByRole('switch', { name: 'Almaty' });
  await underEachFault(control, {
    requests: 'PUT /orgs/mindal/members/elena/dashboards',
    send: () => almaty.click(),
    async failed() {
      await failureShown(page);
      // The switch must return to its old position. Otherwise the next click would grant access
      // where this series is meant to take it away.
      await expect(almaty).toBeChecked();
    },
  });

  const name = page.getByRole('textbox', { name: 'Member name' });
  await button(page, /^Name,/).click();
  await name.fill('Lena');
  await underEachFault(control, {
    requests: 'PUT /orgs/mindal/members/elena/name',
    faults: TRANSPORT_FAULTS,
    send: () => button(page, 'Save').click(),
    async failed() {
      await failureShown(page);
      // Unlike the switch, the name field keeps what was typed, so a second "Save" sends the same
      // name.
      await expect(name).toHaveValue('Lena');
    },
  });
  await button(page, 'Save').click();
  await expect(name).toBeHidden();

  await underEachFault(control, {
    requests: 'PATCH /orgs/mindal/members/elena',
    faults: TRANSPORT_FAULTS,
    async send() {
      // The button is looked up by its old role in every round, so a role that was not put back
      // after a failure would stop the next send here.
      await button(page, 'Role, Editor').click();
      await page.getByRole('radio', { name: 'Reader' }).click();
      await expect(page.getByRole('dialog')).toBeHidden();
    },
    failed: () => failureShown(page),
  });

  await switchInMidRequest(page, control, {
    requests: 'DELETE /orgs/mindal/members/elena',
    send: () => confirm(page, 'Remove from organization', 'Remove'),
    async leave() {
      await button(page, 'Back').click();
      // Both screens have a "Back" button. The member's screen must be gone before the second
      // click, or that click could hit the same button twice.
      await expect(button(page, 'Remove from organization')).toBeHidden();
      await button(page, 'Back').click();
    },
  });
  expect(await page.getByText(/no longer in the organization/).count()).toBe(0);
});

test('what a colleague has just deleted leaves the team here too', async ({ page, service }) => {
  const { control } = service;
  // Calls the service directly as another member, so the page learns nothing of the change from
  // its own actions.
  const asColleague = (method: string, path: string, body?: object) =>
    control.callAs('aigerim', method, `/orgs/mindal${path}`, body);
  /** The colleague's request overtakes the one sent here: a refresh in between would take the row away. */
  async function deleteAfterColleague(path: string, send: () => Promise<void>) {
    const own = `DELETE /orgs/mindal${path}`;
    const release = control.hold(own, 1);
    await send();
    // The page's request must be on its way before the colleague deletes. Otherwise the page might
    // refresh first and have no row left to click.
    await expect.poll(() => control.requests(own).length).toBe(1);
    await asColleague('DELETE', path);
    // The held request now arrives for something that no longer exists.
    release();
  }

  const invite = { role: 'user', dashboard_ids: ['almaty'], label: 'Timur' };
  // The id is needed to build the path of the invitation that both sides delete.
  const created = (await asColleague('POST', '/invites', invite)) as { data: { id: string } };
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await page.getByText('Waiting to join · 1').waitFor();
  await deleteAfterColleague(`/invites/${created.data.id}`, () =>
    confirm(page, /^Delete link:/, 'Delete link'),
  );
  // The goal was reached, though by someone else, so the page must report success and not an
  // error.
  await expect(toast(page).last()).toHaveText('Link deleted');
  await expect(page.getByText('Waiting to join')).toHaveCount(0);

  await button(page, /^Elena/).click();
  await deleteAfterColleague('/members/elena', () =>
    confirm(page, 'Remove from organization', 'Remove'),
  );
  await expect(toast(page).last()).toHaveText(/no longer in the organization/);
  // The row must go from the list as well, not just be reported as removed.
  await expect(button(page, /^Elena/)).toHaveCount(0);
});

test('a dashboard’s name and locations', async ({ page, service }) => {
  const { control } = service;
  const name = page.getByRole('textbox', { name: 'Name' });
  await openSignedIn(page, service);
  await openFromProfile(page, /^Dashboards/);
  await button(page, 'Almaty').click();
  await underEachFault(control, {
    requests: /PATCH \S+\/almaty$/,
    async send() {
      await name.fill('South');
      await name.press('Enter');
    },
    async failed() {
      await failureShown(page);
      // The field falls back to the saved name, in contrast to the member's name above. Each round
      // therefore types "South" afresh.
      await expect(name).toHaveValue('Almaty');
    },
  });
  await underEachFault(control, {
    requests: /(PUT|PATCH) \S+\/almaty/,
    // Reopens the list and clicks the location in each round. This adds it every time only because
    // a failure undoes the earlier choice; a choice left in place would be taken out by the second
    // click.
    async send() {
      await button(page, 'Built from these locations').click();
      await button(page, /^Mindal Esil/).click();
      await button(page, 'Done').click();
      await expect(page.getByRole('dialog')).toBeHidden();
    },
    async failed() {
      await failureShown(page);
      // The row says "more" when it has further locations to count, so the word must be absent
      // once the addition is undone.
      await expect(button(page, 'Built from these locations')).not.toContainText('more');
    },
  });
});

test('leaving, and deleting the account', async ({ page, service }) => {
  const { control } = service;
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  // Checks both buttons after every failure, since the series below use them in turn on the same
  // screen.
  async function failed() {
    await failureShown(page);
    await expect(button(page, 'Leave organization')).toBeEnabled();
    await expect(button(page, 'Delete account')).toBeEnabled();
  }
  await underEachFault(control, {
    requests: '/deletion-preview',
    // The preview is requested by the first click, before there is a dialog to confirm, so
    // confirm() cannot be used here.
    send: () => button(page, 'Delete account').click(),
    failed,
  });
  await underEachFault(control, {
    requests: 'DELETE /auth/account',
    faults: TRANSPORT_FAULTS,
    send: () => confirm(page, 'Delete account', 'Delete permanently'),
    failed,
  });
  await underEachFault(control, {
    requests: '/leave',
    faults: TRANSPORT_FAULTS,
    send: () => confirm(page, 'Leave organization', 'Leave'),
    failed,
  });
});
