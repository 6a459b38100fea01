/*
 * Takes code, connection or texts away from a running client and checks how it recovers.
 * Playwright routes answer for chosen scripts, and a counter of load events tells a repair within
 * the page from a reload. A missing screen may reload the page once, but not while a file is
 * attached, and a lost connection is mended without any reload. One further test closes a sheet in
 * the middle of a drag.
 */
import type { Page } from '@playwright/test';
import { attachFile } from '../support/attachFile.ts';
import { press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { fingerOn } from '../support/touch.ts';

test.use({ options: { scene: { widgets: 2 } } });

const PROFILE_CHUNK = /\/ProfileScreen-\w+\.js/;
const LOAD_FAILED = 'Couldn’t open this screen';

const openProfile = (page: Page) => page.getByRole('tab', { name: 'Profile' }).click();

/**
 * Returns a function rather than a number, so that expect.poll can read the current count again
 * and again. It has to be called before the page is opened if the first load is to count.
 */
function countLoads(page: Page) {
  let loads = 0;
  page.on('load', () => (loads += 1));
  return () => loads;
}

for (const [host, reply] of [
  ['answers 404', { status: 404 }],
  ['answers with its index page', { contentType: 'text/html', body: '<!doctype html>' }],
] as const) {
  test(`a chunk that is gone, where the host ${host}, reloads the page once`, async ({
    page,
    service,
  }) => {
    test.slow();
    const loads = countLoads(page);
    // Set before the client starts, so that a copy of the chunk fetched ahead of time gets the
    // same answer.
    await page.route(PROFILE_CHUNK, (route) => route.fulfill(reply));
    await openSignedIn(page, service);
    await openProfile(page);
    // One load for the opening and one for the reload that the missing chunk causes.
    await expect.poll(loads, { timeout: 45_000 }).toBe(2);

    // Still on the tab that was pressed, and still the same build, so another reload would not help.
    await expect(page.getByText(LOAD_FAILED)).toBeVisible();
    await expect(page.getByText('The app has been updated')).toBeVisible();
    await page.getByRole('button', { name: 'Try again' }).click();
    // The button is enabled again once the attempt is over, so the count below is read after the
    // failure and not during it.
    await expect(page.getByRole('button', { name: 'Try again' })).toBeEnabled();
    expect(loads()).toBe(2);
  });
}

/** The host has only the new build's code. */
const deploy = (page: Page) =>
  page.route(/\/_expo\/.*\.js/, (route) => route.fulfill({ status: 404 }));

test('a changed form is asked about although a deployment has removed the code for that', async ({
  page,
  service,
}) => {
  const loads = countLoads(page);
  // Listens from before the opening, because the client may fetch this code ahead at any time
  // after its start.
  const confirmation = page.waitForResponse(/\/ConfirmList-/);
  await openSignedIn(page, service);
  await openProfile(page);
  await press(page, /^Personal data/);
  await page.getByRole('textbox', { name: 'Name' }).fill('Aigerim S.');
  // Waits for the whole body, not just the headers. After deploy() each further script from that
  // folder gets a 404, so the question about the changes can come only from code that has already
  // arrived.
  await (await confirmation).finished();
  await deploy(page);
  await press(page, 'Close', 'Save changes');
  await expect(page.getByText('Name saved')).toBeVisible();
  // The count shows that the form was closed and saved in the same page, not after a reload that
  // would have lost the change.
  expect(loads()).toBe(1);
});

test('a page with an attached file is not reloaded for missing code', async ({ page, service }) => {
  const loads = countLoads(page);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'AI Chat' }).click();
  await attachFile(page);
  // Of all code only this: else any chunk that is fetched ahead would reload the page as soon as the file is gone.
  await page.route(PROFILE_CHUNK, (route) => route.fulfill({ status: 404 }));
  // The screen's code is missing as in the tests above, but a reload now would lose the attached
  // file, so the client shows the failure instead.
  await openProfile(page);
  await expect(page.getByText(LOAD_FAILED)).toBeVisible();
  await page.getByRole('tab', { name: 'AI Chat' }).click();
  await page.getByRole('button', { name: 'Remove attachment' }).click();
  // Removing the file doesn't reload the page by itself. The next attempt to open the screen does.
  expect(loads()).toBe(1);
  await openProfile(page);
  await expect.poll(loads, { timeout: 15_000 }).toBe(2);
});

test('without a connection a screen says so, and appears once it is back', async ({
  page,
  service,
}) => {
  const loads = countLoads(page);
  await openSignedIn(page, service);
  // The first widget has to be there before the connection goes, so that the start isn't what
  // fails.
  await expect(page.locator('iframe').first()).toBeVisible();
  await page.context().setOffline(true);
  await openProfile(page);
  await expect(page.getByText(LOAD_FAILED)).toBeVisible();
  await page.context().setOffline(false);
  // Nothing is pressed after the connection returns: the screen has to load by itself, and the
  // count below rules out a reload.
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
  expect(loads()).toBe(1);
});

test('Escape closes a sheet that a finger is dragging', async ({ page, service }) => {
  await openSignedIn(page, service);
  await openProfile(page);
  await page.getByText('Interface language').click();
  const title = page.getByRole('dialog').getByText('Interface language');
  // Waits until the sheet stops moving.
  await title.hover();
  const finger = await fingerOn(title);
  await finger.moveBy(48);
  await finger.hold(200);
  // The finger is still down at this point. Its later movement and lift reach a sheet that is
  // already closing, and they must not bring it back.
  await page.keyboard.press('Escape');
  await finger.moveBy(-16);
  await finger.lift();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the first dashboard needs only the first texts; a later screen waits for the rest', async ({
  page,
  service,
}) => {
  // Lets the test decide when the script goes through: the route continues the request only after
  // rest.resolve().
  const rest = Promise.withResolvers<void>();
  await page.route(/\/en-rest-\w+\.js/, (route) => rest.promise.then(() => route.continue()));
  // Not awaited yet: the held script may delay the page's load event.
  const opened = openSignedIn(page, service);
  await expect(page.getByRole('button', { name: 'Choose dashboard' })).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(2);
  await openProfile(page);
  await expect(page.getByTestId('scene-profile').getByRole('progressbar')).toBeVisible();
  // Has to come before opened is awaited, or the two could wait for each other: the opening for
  // the script, and the script for this call.
  rest.resolve();
  await opened;
  await expect(page.getByText('Interface language')).toBeVisible();
});
