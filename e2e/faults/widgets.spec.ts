/*
 * Drives the dashboard while its requests go wrong: the HTML files behind the widget frames are
 * aborted, answered wrongly or left without a reply, and the calls that move, remove, redesign or
 * add widgets are broken through the service's `control`. The frame tests intercept traffic with
 * `page.route`. Most of the others describe an action as a request pattern with a `send` step,
 * give it to `underEachFault` together with what must hold after a failure, and may reuse it in
 * `switchInMidRequest`. A route, `garble` or `hold` has to be in place before the step that makes
 * the request, so the order of these lines matters.
 */
import type { Page, Route } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { holdFor, offerDesigns } from '../support/dashboardScreen.ts';
import { returnToPage } from '../support/returnToPage.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 2 } } });

/**
 * Waiting for the button shows that the Profile tab has rendered before the second click leaves it
 * again. Both tests that call this later run `switchInMidRequest` with `underneath: true`.
 */
async function mountProfile(page: Page) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, /^Switch organization/).waitFor();
  await page.getByRole('tab', { name: 'Dashboards' }).click();
}

test('cards that were opened without a connection are filled once it is back', async ({
  page,
  service,
}) => {
  // The route handler reads this flag at each request, so flipping it brings the connection back
  // without replacing the route.
  let isOffline = true;
  await page.route('**/assets/**/*.html', (route) =>
    isOffline ? route.abort() : route.fallback(),
  );
  // Has to be registered before the sign-in, because `waitForEvent` misses whatever happened
  // before it was called.
  const failed = page.waitForEvent('requestfailed', (request) => request.url().endsWith('.html'));
  await openSignedIn(page, service);
  // Without this wait the flag could flip before a frame had asked for its file, and the test
  // would pass with no failed load at all.
  await failed;
  isOffline = false;
  const card = page.locator('iframe').first().contentFrame();
  await expect(card.getByText('Revenue').first()).toBeVisible();
});

/**
 * Each row holds the end of a test title and the reply to give. The last one answers with the
 * client's own page and a status of 200, so the status alone doesn't tell that the file is
 * missing.
 */
const WITHOUT_FILE: [string, (route: Route) => Promise<void>][] = [
  ['is lost', (route) => route.abort()],
  ['is gone', (route) => route.fulfill({ status: 404, body: 'Not Found' })],
  ['is replaced by the client', (route) => route.fulfill({ path: 'build/web/index.html' })],
];
for (const [fault, answer] of WITHOUT_FILE) {
  test(`cards are filled though the file that they begin with ${fault}`, async ({
    page,
    service,
  }) => {
    await page.route(/\/assets\/.*\.html/, answer);
    await openSignedIn(page, service);
    const card = page.locator('iframe').first();
    // `toBeHidden` also passes for an element that doesn't exist, so the frame must be attached
    // first.
    await card.waitFor({ state: 'attached' });
    await expect(card).toBeHidden();
    // The route is still in force here, so the figures have to appear while the file goes on
    // failing.
    await expect(card.contentFrame().getByText('Revenue').first()).toBeVisible();
  });
}

test('a card keeps its figures while the frame of newer ones begins again', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  const card = page.locator('iframe').first().contentFrame();
  await expect(card.getByText('Revenue').first()).toBeVisible();
  // The frames get no reply, as if another page held them up.
  await page.route(/\/assets\/.*\.html/, (route) =>
    route.request().resourceType() === 'fetch' ? route.fallback() : undefined,
  );
  // Changes the widget in the service's own data, so that the next load brings a different title
  // while the page still shows the old one.
  const [widget] = service.control.world.organisations[0]?.dashboards[0]?.widgets ?? [];
  Object.assign(widget ?? {}, { edit: { title: 'Takings' } });
  await returnToPage(page);
  // The query in the address marks the frame that has begun again. Its request hangs in the
  // handler above, which only lets `fetch` requests through, so the figures seen next must be the
  // old ones.
  await page.locator('iframe[src*="?"]').first().waitFor({ state: 'attached' });
  await expect(card.getByText('Revenue').first()).toBeVisible();
  await page.unrouteAll();
  await expect(card.getByText('Takings').first()).toBeVisible();
});

test('the order of widgets, and a removal', async ({ page, service }) => {
  const { control } = service;
  const revenue = button(page, '“Revenue”. Open details');
  control.garble('/widgets?');
  await openSignedIn(page, service);
  await page.getByText('Could not load widgets.').waitFor();
  // Healing has to come before Retry, or the second load would get the same spoilt reply.
  control.heal();
  await page.getByText('Retry').click();

  await holdFor(revenue, page.getByText('Reorder'));
  await page.getByText('Reorder').click();
  const moveDown = button(page, 'Move “Revenue” widget down');
  await underEachFault(control, {
    requests: '/widgets/order',
    faults: TRANSPORT_FAULTS,
    send: () => moveDown.press('Enter'),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      // Only a card that is not the last can move down.
      await expect(moveDown).toBeEnabled();
    },
  });
  await button(page, 'Done').click();

  // The same removal runs twice: under each transport fault, and then in the middle of a switch.
  const remove = {
    requests: 'DELETE',
    async send() {
      await holdFor(revenue, page.getByText('Remove from dashboard'));
      await page.getByText('Remove from dashboard').click();
      await button(page, 'Remove').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
    },
  };
  await underEachFault(control, {
    ...remove,
    faults: TRANSPORT_FAULTS,
    failed: () => expect(toast(page)).toHaveText(FAILURE),
  });
  await switchInMidRequest(page, control, remove);
  // The removal was asked for before the switch, so its success message must not turn up after it.
  await expect(page.getByText('Widget removed')).toHaveCount(0);
});

test('a choice of design, and a wish for others', async ({ page, service }) => {
  const { control } = service;
  offerDesigns(control);
  await openSignedIn(page, service);
  await mountProfile(page);
  control.garble(/variants$/, undefined, 1);
  await button(page, 'Choose a design').click();
  // Set before the options are loaded again, so that the list arrives but its three renders fail,
  // each with a message of its own.
  control.garble('/render');
  await page.getByText('Couldn’t load the options').click();
  await expect(page.getByText('Couldn’t show this option')).toHaveCount(3);

  await underEachFault(control, {
    requests: '/select',
    faults: TRANSPORT_FAULTS,
    send: () => button(page, 'Choose').click(),
    failed: () => expect(toast(page)).toHaveText(FAILURE),
  });

  await button(page, 'Edit').click();
  const wish = page.getByRole('textbox');
  await wish.fill('Show weeks');
  // The pattern begins with the method, so requests to the same path with another method don't
  // count as a rebuild.
  const rebuild = {
    requests: /^POST .*change-jobs$/,
    send: () => button(page, 'Rebuild all options').click(),
  };
  await underEachFault(control, {
    ...rebuild,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      // The typed wish has to survive each failure, so that it can be sent again without retyping.
      await expect(wish).toHaveValue('Show weeks');
    },
  });
  await switchInMidRequest(page, control, { ...rebuild, underneath: true });
  await expect(page.getByTestId('variant-carousel')).toHaveCount(0);
  await expect(button(page, 'Choose dashboard')).toContainText('Shops');
});

test('a wish in flight when the session ends', async ({ page, service }) => {
  const { control } = service;
  offerDesigns(control);
  await openSignedIn(page, service);
  await button(page, 'Choose a design').click();
  await button(page, 'Edit').click();
  await page.getByRole('textbox').fill('Show weeks');
  const wish = /^POST .*change-jobs$/;
  // Holding the reply keeps the request in flight. The poll confirms that it has left, then the
  // sessions end, and only then is it released; in another order it could finish while the session
  // was still valid.
  const release = control.hold(wish);
  await button(page, 'Rebuild all options').click();
  await expect.poll(() => control.requests(wish)).toHaveLength(1);
  control.endSessions();
  release();
  await expect(page.getByText('Send code')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The return to the sign-in screen is the whole answer to the user: neither the dialog nor the
  // general failure message may stay on top of it.
  await expect(page.getByText(FAILURE)).toHaveCount(0);
});

test('a widget from the library', async ({ page, service }) => {
  const { control } = service;
  await openSignedIn(page, service, { as: 'marina' });
  await mountProfile(page);
  await button(page, 'AI editor').click();
  control.garble('/widget-catalog', undefined, 1);
  await button(page, 'Widget library').click();
  await button(page, 'Retry').click();
  await button(page, 'System').click();
  await button(page, /^Average check/).click();

  const add = { requests: '/copy', send: () => button(page, 'Add to dashboard').click() };
  await underEachFault(control, {
    ...add,
    failed: () => expect(toast(page)).toHaveText(FAILURE),
  });
  await switchInMidRequest(page, control, { ...add, underneath: true });
  await expect(page.getByText('Added to')).toHaveCount(0);
  // Opens the editor again after the switch. It has to start from its beginning, with no trace of
  // the widget that was chosen before.
  await button(page, 'AI editor').click();
  await expect(button(page, 'Widget library')).toBeVisible();
  await expect(page.getByText(/Average check/)).toHaveCount(0);
});
