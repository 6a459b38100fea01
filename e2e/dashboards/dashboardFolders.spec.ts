/*
 * Drives the dashboard picker as the support user: copying, changing access, publishing,
 * restyling, moving, renaming and deleting dashboards and their folders. Each scenario signs in,
 * opens the picker and then checks two sides, what the screen shows and, in places, which request
 * bodies reached the service. State lives in the service behind the page, so the steps of a
 * scenario build on each other, and folder counts such as "Cities, 2" depend on what was done
 * earlier. Refused, held or delayed requests recreate failures and overlapping actions.
 */
import type { Page } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { pickFromMenu } from '../support/dashboardScreen.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Fills the open name prompt and submits it with Enter rather than a button. The fill replaces
 * whatever the field held, so a rename needs no clearing first. The prompt must already be open,
 * or the fill waits until it times out.
 */
async function answerPrompt(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Name', exact: true }).fill(name);
  await page.keyboard.press('Enter');
}

test("support copies another organisation's dashboard for the team, into a new folder", async ({
  page,
  service,
}) => {
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'Choose dashboard').click();
  await button(page, 'New dashboard').click();
  await button(page, /From an existing one/).click();
  await button(page, /another organization/).click();
  await button(page, 'Tal Market').click();
  await button(page, 'Shops').click();
  await page.getByRole('radio', { name: /^Team/ }).click();
  await page.getByRole('checkbox', { name: /Elena/ }).click();
  await button(page, 'New').click();
  await answerPrompt(page, 'Retail');
  // The folder made from inside the form has to come back already selected. Otherwise the copy
  // would be created outside it, and the folder_name checked below would not match.
  await expect(button(page, 'Retail')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Next').click();
  await button(page, 'Teal').click();

  // A refusal keeps everything that was entered.
  service.control.refuse('POST /orgs/mindal/dashboards', {}, 1);
  await button(page, 'Create for 2 people').click();
  await expect(page.getByText('unexpected error')).toBeVisible();
  // The refusal was set up for one request, so this second press goes through. Nothing is typed
  // again in between, which makes the request body below proof that the form kept its contents.
  await button(page, 'Create for 2 people').click();
  await expect(button(page, 'Retail, 1')).toBeVisible();
  await expect(button(page, /^Shops — copy/)).toHaveAttribute('aria-pressed', 'true');
  // Takes the last recorded request, the one sent after the refusal. The match covers the listed
  // fields and tolerates extra ones in the body.
  expect(service.control.requests('POST /orgs/mindal/dashboards').at(-1)?.body).toMatchObject({
    source_org_id: 'tal',
    source_dashboard_id: 'shops',
    grant_user_ids: ['elena'],
    folder_name: 'Retail',
    icon: '3d:bookmark_tabs',
    color: 'teal',
  });
});

test('support changes access, publishes, restyles, moves and deletes', async ({
  page,
  service,
}) => {
  const { control } = service;
  // Gives the body of the latest matching request, or undefined when there was none, so a
  // comparison fails plainly if the page sent nothing. Each call reads the log anew and has to
  // follow a visible sign that the action finished.
  const lastBody = (request: string) => control.requests(request).at(-1)?.body;
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'Choose dashboard').click();

  await pickFromMenu(page, 'dash-row-kitchen', 'access');
  await page.getByRole('checkbox', { name: /Elena/ }).click();
  await button(page, 'Save for 3 people').click();
  await expect(page.getByText('Access saved')).toBeVisible();
  // The person clicked above is absent from the saved ids, so the click took access away. The body
  // carries the full remaining list, not the difference.
  expect(lastBody('PUT /orgs/mindal/dashboards/kitchen/grants')).toEqual({
    user_ids: ['daniyar', 'nilufar'],
  });

  // The people of the page before must not carry over.
  await pickFromMenu(page, 'dash-row-checks', 'publish');
  await button(page, 'Cities').click();
  await button(page, 'Make shared for 1 person').click();
  await expect(button(page, 'Cities, 2')).toBeVisible();
  // An empty user_ids is the point here: the two ids saved for the kitchen dashboard must not show
  // up in this request. The button's "1 person" says the same on screen.
  expect(lastBody('/checks/publish')).toEqual({ user_ids: [], folder_id: 'cities' });

  await pickFromMenu(page, 'dash-row-kitchen', 'icon');
  await button(page, 'Letters').click();
  await button(page, 'Done').click();
  await expect(page.getByTestId('dash-row-kitchen').getByTestId('dashboard-tile')).toHaveText('KA');

  await pickFromMenu(page, 'dash-row-kitchen', 'move');
  await page.getByTestId('dash-move-cities').click();
  // The count grows by one with each step: publishing into the folder made it 2, and moving the
  // kitchen dashboard in makes it 3.
  await expect(button(page, 'Cities, 3')).toBeVisible();
  await pickFromMenu(page, 'dash-group-cities', 'disband');
  await expect(page.getByTestId('dash-group-cities')).toHaveCount(0);

  // The kitchen dashboard was inside the folder just disbanded. Finding its row again shows that
  // disbanding removes the group and keeps its dashboards.
  await pickFromMenu(page, 'dash-row-kitchen', 'delete');
  await expect(page.getByText('for you and 3 more people')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByTestId('dash-row-kitchen')).toHaveCount(0);
});

test('a dashboard can be deleted while another one is being deleted', async ({ page, service }) => {
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'Choose dashboard').click();
  // Keeps the first deletion unanswered until release is called, so the loop reaches the second
  // dashboard while the first is still pending.
  const release = service.control.hold('DELETE /orgs/mindal/dashboards/kitchen');
  for (const id of ['kitchen', 'almaty']) {
    await pickFromMenu(page, `dash-row-${id}`, 'delete');
    await button(page, 'Delete').click();
    // The dialog has to close although the kitchen request is still held. Waiting for that also
    // keeps the next round from pressing Delete in the previous dialog.
    await expect(page.getByRole('dialog', { name: 'Delete' })).toHaveCount(0);
  }
  // Checked before release, so it passes only if the second deletion doesn't queue behind the
  // first.
  await expect(page.getByTestId('dash-row-almaty')).toHaveCount(0);
  release();
  await expect(page.getByTestId('dash-row-kitchen')).toHaveCount(0);
});

test('a slow rename does not close the prompt opened after it', async ({ page, service }) => {
  const gate = Promise.withResolvers<void>();
  await openSignedIn(page, service, { as: 'marina' });
  // Requests to this address wait for the gate, the rename among them. The route is in place
  // before the rename is sent, which leaves the moment of its completion to the test.
  await page.route('**/dashboards/kitchen', (route) => gate.promise.then(() => route.continue()));
  await button(page, 'Choose dashboard').click();
  await pickFromMenu(page, 'dash-row-kitchen', 'rename');
  await answerPrompt(page, 'Stoves');
  await page.keyboard.press('Escape');
  const field = page.getByRole('textbox', { name: 'Name', exact: true });
  // The locator is looked up afresh on each use, so the same field later means the folder's
  // prompt. Waiting for zero matches first makes sure the fill below doesn't land in the old one.
  await expect(field).toHaveCount(0);

  await pickFromMenu(page, 'dash-group-cities', 'rename');
  await field.fill('Towns');
  // The rename finishes while the folder prompt is open and holds unsaved text, which is the
  // moment that could close the wrong prompt.
  gate.resolve();
  // The new name in the row proves the slow rename has been handled. Pressing Save before this
  // could pass without the two ever overlapping.
  await expect(page.getByTestId('dash-row-kitchen')).toContainText('Stoves');
  await button(page, 'Save').click();
  await expect(button(page, 'Towns, 1')).toBeVisible();
});

test('among hundreds of dashboards only those near the view are mounted, and a moved one is scrolled to', async ({
  page,
  service,
}) => {
  const { dashboards } = service.control.world.organisations.find(({ id }) => id === 'mindal')!;
  const sample = dashboards.find(({ id }) => id === 'kitchen')!;
  // Adds ids d0 to d399 with the names Branch 100 to Branch 499, all in one folder. The spread
  // copies the remaining properties from the kitchen dashboard, so the entries keep the shape the
  // service expects. It happens before sign-in, so the page starts with the long list.
  for (let index = 0; index < 400; index += 1) {
    const name = `Branch ${index + 100}`;
    dashboards.push({
      ...sample,
      id: `d${index}`,
      name: { ru: name, en: name },
      folder_id: 'cities',
    });
  }
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'Choose dashboard').click();
  await button(page, /^Cities/).click();
  const rows = page.getByTestId(/^dash-row-/);
  // count() below reads once and doesn't retry. Without this wait it could see an empty list, and
  // 0 would pass as less than 150.
  await expect(rows.nth(20)).toBeAttached();
  expect(await rows.count()).toBeLessThan(150);

  await pickFromMenu(page, 'dash-row-kitchen', 'move');
  await page.getByTestId('dash-move-cities').click();
  // With 400 others in the folder, the moved row could be left unmounted far from the view. Being
  // in the viewport shows that the list scrolled to it.
  await expect(page.getByTestId('dash-row-kitchen')).toBeInViewport();
});
