import type { Page } from '@playwright/test';
import { createPerson } from '../service/world/people.ts';
import { button, buttons } from './support/buttons.ts';
import { expect, fillSignIn, test } from './support/client.ts';
import { openOfflineDemo, test as offline } from './support/offlineDemo.ts';
import { openFromProfile } from './support/profileTab.ts';
import { openSignedIn } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

async function createInvitation(page: Page, name: string) {
  await button(page, 'Invite a teammate').click();
  await page.getByRole('textbox', { name: 'Who is the link for' }).fill(name);
  await button(page, 'Continue').click();
  await page.getByRole('checkbox', { name: 'All restaurants' }).click();
  await page.getByRole('checkbox', { name: 'Almaty' }).click();
  await button(page, 'Create').click();
}

test('a guest joins by a link, sees exactly the granted dashboards, then loses one', async ({
  page,
  secondPage: guest,
  service,
}) => {
  // Two browsers, and the guest's goes through the whole sign-in.
  test.slow();
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await createInvitation(page, 'Timur');
  const url = await page.getByRole('dialog').getByText(/\/i\//).innerText();
  await button(page, 'Done').click();
  await expect(page.getByText(/^Editor · All restaurants, Almaty/)).toBeVisible();

  // Stills the tour under the invitation, which is costly to animate without a GPU.
  await guest.emulateMedia({ reducedMotion: 'reduce' });
  await guest.goto(url);
  await button(guest, 'Accept invite').click();
  await fillSignIn(guest, service, 'timur@example.com');
  await openFromProfile(guest, /^Dashboards/);
  await expect(guest.getByText('My dashboards · 2')).toBeVisible();

  await page.keyboard.press('Escape');
  await button(page, /^Team/).click();
  await expect(page.getByText('Waiting to join')).toBeHidden();
  await button(page, /timur/i).click();
  await page.getByRole('switch', { name: 'Almaty' }).click();
  await page.keyboard.press('Escape');
  await expect(button(page, /timur/i)).toContainText('sees 1 of');

  await guest.keyboard.press('Escape');
  await button(guest, /^Dashboards/).click();
  await expect(guest.getByText('My dashboards · 1')).toBeVisible();
});

test('an invitation is copied where the browser has no share sheet and refuses its clipboard', async ({
  page,
  context,
  service,
}) => {
  await context.grantPermissions(['clipboard-read']);
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await createInvitation(page, 'Timur');
  const url = await page.getByRole('dialog').getByText(/\/i\//).innerText();
  // As the browsers inside chat apps.
  await page.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  await button(page, /^Send/).click();
  await expect(page.getByText('Link copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain(url);

  await page.evaluate(() => {
    document.execCommand = () => false;
  });
  await button(page, /^Send/).click();
  await expect(page.getByText('Could not copy')).toBeVisible();
});

test('a late link joins the list and leaves the next invitation alone', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  const held = Promise.withResolvers<void>();
  await page.route('**/invites', async (route) => {
    if (route.request().method() === 'POST') await held.promise;
    await route.continue();
  });
  await createInvitation(page, 'First');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Invite a teammate').click();
  const name = page.getByRole('textbox', { name: 'Who is the link for' });
  await name.fill('Second');
  held.resolve();
  await expect(page.getByText('Waiting to join · 1')).toBeAttached();
  await expect(name).toHaveValue('Second');
});

for (const [as, invites, opens, dashboards] of [
  ['aigerim', 5, true, true],
  ['daniyar', 3, true, true],
  ['elena', 0, false, true],
  ['azamat', 0, false, false],
  ['sofia', 0, false, false],
] as const) {
  test(`${as} is offered what their role may do`, async ({ page, service }) => {
    await openSignedIn(page, service, { as });
    await openFromProfile(page, /^Team/);
    await expect(page.getByText('7 members')).toBeVisible();
    await expect(
      page.getByRole('button', { name: /^Dashboards/, includeHidden: true }),
    ).toHaveCount(Number(dashboards));
    await expect(buttons(page, /^Nilufar/)).toHaveCount(Number(opens));
    await expect(page.getByText('online')).toHaveCount(as === 'aigerim' ? 1 : 0);
    await expect(buttons(page, 'Invite a teammate')).toHaveCount(Math.sign(invites));
    if (invites > 0) await button(page, 'Invite a teammate').click();
    await expect(page.getByRole('dialog').getByRole('radio')).toHaveCount(invites);
  });
}

test('a jump to the end of a team of hundreds leaves the buttons there in place', async ({
  page,
  service,
}) => {
  const { organisations, people } = service.control.world;
  const created_at = new Date().toISOString();
  for (let n = 1; n <= 200; n += 1) {
    // Two lines, unlike the rows from which the height of the list is estimated.
    const name = n > 30 ? `Waiter ${n} from the summer terrace` : `Waiter ${n}`;
    const person = createPerson({ name, created_at });
    people.push(person);
    organisations[0]?.members.push({
      personId: person.id,
      role: 'user',
      name: null,
      joined_at: new Date().toISOString(),
      last_seen_at: null,
    });
  }
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await expect(page.getByText('207 members')).toBeVisible();
  const leave = button(page, 'Leave organization');
  await leave.scrollIntoViewIfNeeded();
  const before = await leave.boundingBox();
  await expect(button(page, /^Waiter 200/)).toBeVisible();
  expect((await leave.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, 0);
});

test('the page of a member who was removed elsewhere leads back to the team', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/);
  await expect(page.getByText('7 members')).toBeVisible();
  const members = service.control.world.organisations[0]?.members ?? [];
  members.splice(
    members.findIndex(({ personId }) => personId === 'nilufar'),
    1,
  );
  await button(page, /^Nilufar/).click();
  await expect(page.getByText('6 members')).toBeVisible();
  await expect(button(page, /^Elena/)).toBeVisible();
});

test('a name typed into the settings is saved by leaving, and a refused grant rolls back', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openFromProfile(page, /^Dashboards/);
  await button(page, 'Almaty').click();
  service.control.gateway('PUT /orgs/mindal/dashboards/almaty/grants');
  const elena = page.getByRole('switch', { name: /^Elena/ });
  await expect(elena).toBeChecked();
  await elena.click();
  await expect(page.getByTestId('toast-wrap')).toHaveText(/\S/);
  await expect(elena).toBeChecked();

  await page.getByRole('textbox', { name: 'Name' }).fill('South');
  await page.keyboard.press('Escape');
  await expect(button(page, 'South')).toBeVisible();
  expect(service.control.requests('PATCH /orgs/mindal/dashboards/almaty')).toHaveLength(1);
});

test('leaving the last organisation leads to joining one', async ({ page, service }) => {
  await openSignedIn(page, service, { as: 'sofia' });
  await openFromProfile(page, /^Team/);
  await button(page, 'Leave organization').click();
  await button(page, 'Leave').click();
  await expect(page.getByText('Join an organization')).toBeVisible();
});

test('deleting an account names the organisation that goes with it', async ({ page, service }) => {
  const { organisations } = service.control.world;
  const shops = organisations.find(({ id }) => id === 'tal');
  shops?.members.splice(1);
  await openSignedIn(page, service, { as: 'serik' });
  await openFromProfile(page, /^Team/);
  await button(page, 'Delete account').click();
  await expect(page.getByRole('dialog')).toContainText('Tal Market');
  service.control.loseReply('DELETE /auth/account', 1);
  await button(page, 'Delete permanently').click();
  await expect(page.getByText('Account deleted')).toBeVisible();
  await expect(button(page, 'Skip')).toBeVisible();
  expect(service.control.world.organisations).not.toContain(shops);
});

offline.describe('offline', () => {
  offline.use({ options: { staticDir: 'build/offline' } });

  offline('deleting the demo’s account signs out', async ({ page, service }) => {
    await openOfflineDemo(page, service);
    await openFromProfile(page, /^Team/);
    await button(page, 'Delete account').click();
    await button(page, 'Delete permanently').click();
    await expect(button(page, 'Skip')).toBeVisible();
  });
});
