/*
 * Runs the client in a browser while someone else changes the same organisation: a second
 * signed-in page, calls made in a colleague's name through `service.control`, or direct edits of
 * its world. The client then meets the new state by saving, retrying or coming back to the page.
 * The checks look at what the screen shows, and for saved settings at what the service's world
 * holds.
 */
import type { Page } from '@playwright/test';
import { createPerson } from '../service/world/people.ts';
import { openData } from './data/dataScreens.ts';
import { button, press } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { returnToPage } from './support/returnToPage.ts';
import { openSignedIn } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

async function openSettings(page: Page) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Dashboards/, 'All restaurants');
  await expect(page.getByText('Who sees it')).toBeVisible();
}

/**
 * Makes two separate changes, to access and to locations, but waits only for the message about the
 * locations. That is why the test polls the grants.
 */
async function takeOut(page: Page, person: RegExp, location: RegExp) {
  await page.getByRole('switch', { name: person }).click();
  await press(page, 'Built from these locations', location, 'Done');
  await expect(page.getByText('Locations saved')).toBeVisible();
}

for (const first of ['the director', 'the supervisor']) {
  test(`two people change a dashboard's access and locations, ${first} first: both changes stay`, async ({
    page,
    secondPage,
    service,
  }) => {
    await openSignedIn(page, service);
    await openSignedIn(secondPage, service, { as: 'daniyar' });
    await openSettings(page);
    // Both pages open the settings before either changes them, so whoever saves second still has
    // the lists from before the first one's change. Sending back a whole list would undo it.
    await openSettings(secondPage);

    const changes = [
      () => takeOut(page, /^Elena/, /^Mindal Chuy/),
      () => takeOut(secondPage, /^Nilufar/, /^Mindal Navoi/),
    ];
    // The entries are functions, so nothing has run yet and the order can still be turned round.
    if (first === 'the supervisor') changes.reverse();
    for (const change of changes) await change();
    const dashboard = service.control.world.organisations[0]?.dashboards[0];
    await expect.poll(() => dashboard?.grants).toEqual(['daniyar', 'azamat', 'sofia']);
    expect(dashboard?.point_ids).toEqual(['abay', 'dostyk', 'esil', 'mangilik']);
  });
}

test('a location taken out before the last one is saved takes no other back in', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openSettings(page);
  // Holding the first save lets the second location be taken out while the first is unanswered.
  // Chuy must not return with the save for Navoi.
  const release = service.control.hold('PATCH /orgs/mindal/dashboards/network');
  for (const location of [/^Mindal Chuy/, /^Mindal Navoi/])
    await press(page, 'Built from these locations', location, 'Done');
  release();
  const dashboard = service.control.world.organisations[0]?.dashboards[0];
  await expect.poll(() => dashboard?.point_ids).toEqual(['abay', 'dostyk', 'esil', 'mangilik']);
});

test('the settings of a dashboard that a colleague has deleted lead back to the list', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openSettings(page);
  await service.control.callAs('marina', 'DELETE', '/orgs/mindal/dashboards/network');
  await returnToPage(page);
  await expect(page.getByText('Who sees it')).toHaveCount(0);
  await expect(button(page, 'Almaty')).toBeVisible();
});

test('a source that a colleague has disconnected leads back to its location once that is certain', async ({
  page,
  service,
}) => {
  const { control } = service;
  // The page's clock has to be installed before the client starts, so that `fastForward` can later
  // move its time by 310 seconds.
  await page.clock.install();
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/);
  const source = button(page, /^iiko/);
  await expect(source).toBeVisible();
  // So long that the list loads anew.
  await page.clock.fastForward(310_000);
  // The pattern ends at `connections`, so it covers the loading of the list but not the DELETE of
  // a single source below.
  const lists = /^GET .*connections$/;
  const heal = control.refuse(lists);
  await source.click();
  await expect(button(page, 'Retry')).toBeVisible();
  heal();
  // Deleted only after the refused load: a failed list must offer a retry, and just an answered
  // one may show that the source is gone.
  await control.callAs('daniyar', 'DELETE', '/orgs/mindal/connections/iiko?point_id=abay');
  // Held so that the loading state lasts long enough to be seen.
  const release = control.hold(lists);
  await press(page, 'Retry');
  await expect(page.getByText('Loading connection')).toBeVisible();
  release();
  await expect(button(page, 'Connect a source')).toBeVisible();
  await expect(source).toBeHidden();
});

test('who comes back to the client has the rights of today', async ({ page, service }) => {
  await openSignedIn(page, service, { as: 'elena' });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Team/);
  await expect(page.getByText('7 members')).toBeVisible();
  const members = service.control.world.organisations[0]?.members ?? [];
  const elena = members.findIndex(({ personId }) => personId === 'elena');
  // Changes the member in place in the service's world, so the open page has made no request of
  // its own that would tell it.
  Object.assign(members[elena] ?? {}, { role: 'master_user' });
  await returnToPage(page);
  await expect(button(page, 'Invite a teammate')).toBeVisible();

  const removed = members.splice(elena, 1);
  await returnToPage(page);
  await expect(page.getByText('Join an organization')).toBeVisible();

  // Puts back the same object, so she returns with the role of `master_user`.
  members.push(...removed);
  await returnToPage(page);
  await expect(button(page, 'Choose dashboard')).toBeVisible();
});

test('who comes back from sending an invitation sees that it has been used', async ({
  page,
  service,
}) => {
  const { control } = service;
  const invite = { role: 'user', dashboard_ids: ['almaty'], label: 'Timur' };
  const created = await control.callAs('aigerim', 'POST', '/orgs/mindal/invites', invite);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Team/);
  await expect(page.getByText('Waiting to join · 1')).toBeVisible();
  const { url } = (created as { data: { url: string } }).data;
  const timur = createPerson({ name: 'Timur', created_at: new Date().toISOString() });
  // He has to exist in the world before a call can be made in his name. Accepting turns 7 members
  // into 8 and leaves no invitation waiting.
  control.world.people.push(timur);
  await control.callAs(timur.id, 'POST', `/invites/${url.split('/').at(-1)}/accept`);
  await returnToPage(page);
  await expect(page.getByText('8 members')).toBeVisible();
  await expect(page.getByText('Waiting to join')).toHaveCount(0);
});
