/*
 * Checks that overlapping requests on a slow line end in what the user did last. In the first
 * three tests the first matching request is held and a second action is taken meanwhile, then the
 * first is released and the outcome is read from the page, the service or its request log. The
 * last test slows the browser's real upload while the page's clock runs far ahead. In each, the
 * requests recorded by the service show whether the client sent what it should.
 */
import { openData } from '../data/dataScreens.ts';
import { attachFile } from '../support/attachFile.ts';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('of two roles the one chosen last stands, though its request is the faster one', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Team/, /^Elena/);
  const saves = 'PATCH /orgs/mindal/members/elena';
  // Only the first save is held, which is the one for "Supervisor". The one for "Reader" could
  // therefore overtake it if the client sent both at once.
  const release = control.hold(saves, 1);
  for (const role of ['Supervisor', 'Reader']) {
    await button(page, /^Role/).click();
    await page.getByRole('radio', { name: new RegExp(`^${role}`) }).click();
    // The new role must be on the button before its save is finished, or the second choice could
    // not be made in the meantime.
    await expect(button(page, `Role, ${role}`)).toBeVisible();
  }
  release();
  await expect.poll(() => control.requests(saves)).toHaveLength(2);
  await expect(page.getByText(/is now a reader/)).toBeVisible();
  // Asks the service itself, because the page could show the right role while the wrong one was
  // stored.
  const members = await control.callAs(control.user.id, 'GET', '/orgs/mindal/members');
  expect(members).toMatchObject({
    data: expect.arrayContaining([expect.objectContaining({ user_id: 'elena', role: 'reader' })]),
  });
});

test('a dashboard that is renamed again during a slow save gets the name typed last, even its old one', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Dashboards/, 'Almaty');
  const saves = 'PATCH /orgs/mindal/dashboards/almaty';
  const release = control.hold(saves, 1);
  const name = page.getByRole('textbox', { name: 'Name' });
  await name.fill('South');
  await name.press('Enter');
  // The name returns to its old value while "South" is still being saved. Comparing it with the
  // last confirmed name would find no change and leave "South" in place.
  await name.fill('Almaty');
  // Enter is not pressed this time, so leaving the screen has to save the name.
  await button(page, 'Back').click();
  release();
  // Compares the bodies in order: "South" first, then "Almaty", so the later name is what stays.
  await expect
    .poll(() => control.requests(saves).map(({ body }) => body))
    .toEqual([{ name: 'South' }, { name: 'Almaty' }]);
});

test('a till can be connected while the departments for another one are on their way', async ({
  page,
  service,
}) => {
  const { control } = service;
  const desk = '/orgs/mindal/kassas/pos-1';
  // Frees the till before the page opens, so that POS-1 is loaded as one still to be connected.
  await control.callAs(control.user.id, 'PUT', desk, { binding_id: null, department_id: null });
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^About the location/);
  const departments = 'GET /orgs/mindal/kassas/departments';
  const release = control.hold(departments, 1);
  await press(page, /^POS-1/);
  await expect.poll(() => control.requests(departments)).toHaveLength(1);
  // The limit of 1 was used up by POS-1, so the request for POS-4 gets through and its department
  // can be chosen.
  await press(page, /^POS-4/, 'Bar');
  await expect(button(page, /^POS-4 .*Bar/)).toBeVisible();
  release();
  // The late list must still belong to POS-1: choosing "Bar" now connects that till, not POS-4.
  await press(page, 'Bar');
  await expect(button(page, /^POS-1 .*Bar/)).toBeVisible();
});

test('a file gets to an agent for as long as its upload moves', async ({ page, service }) => {
  await page.clock.install();
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Agents/ }).click();
  await button(page, 'Late deliveries').waitFor();
  await attachFile(page, 1_000_000);
  await field(page).fill('Revenue yesterday?');
  // Playwright opens DevTools sessions in Chromium only, so this test depends on that browser.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.enable');
  // Throughput is given in bytes per second and -1 sets no limit, so just the upload is slowed.
  await browser.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 0,
    downloadThroughput: -1,
    uploadThroughput: 300_000,
  });
  await button(page, 'Send').click();
  const uploads = /POST .*files$/;
  // Each attempt, 250 ms apart in real time, moves the client's clock by 15 seconds. An upload
  // given up and sent again would raise the count to 2 and fail the check.
  await expect(async () => {
    await page.clock.runFor(15_000);
    expect(service.control.requests(uploads)).toHaveLength(1);
  }).toPass({ intervals: [250] });
  // The job can follow only after the upload, so a single one shows that the message went out
  // once.
  await expect.poll(() => service.control.requests('POST /orgs/mindal/agent/jobs')).toHaveLength(1);
});
