/*
 * Tests the set-up of an organisation: across lost replies and reloads, in two tabs, resumed after
 * a stop, on a small phone, and with a dashboard that is finished after the set-up was left. Some
 * steps are clicked through, while others are put in place with `control.callAs` before the client
 * opens on them. Request counts and the service's own data show whether anything was made twice.
 * After `paceJobs(Infinity)` the background jobs wait for `stepJobs`, so the progress screens hold
 * still while they are checked.
 */
import type { Page } from '@playwright/test';
import { button, press } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openSignedIn } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('sets up an organisation across lost replies and a reload, creating nothing twice', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Switch organization/, 'Create organization');
  await page.getByLabel('Organization name').fill('Samsa Hose');

  // The service creates the organisation or the point, but the connection is gone before it can say so.
  let lostReads = 0;
  // Matches the list of organisations and the locations of any one of them. `route.fetch` carries
  // the POST out before the abort, so the record exists although the client sees a failure.
  await page.route(/\/(orgs\/|points)$/, async (route) => {
    if (route.request().method() === 'POST') {
      await route.fetch();
      // The client asks twice whether it was done.
      lostReads = 2;
      return route.abort();
    }
    // After a POST the counter is 2: two reads bring it to 1 and 0 and are aborted, and the third
    // brings it to -1 and passes. It then stays below zero until the next POST sets it again.
    lostReads -= 1;
    return lostReads >= 0 ? route.abort() : route.fallback();
  });
  await press(page, 'Uzbekistan', 'Continue');
  await expect(page.getByText(/Can’t reach the server/)).toBeVisible();
  // The organisation already exists as “Samsa Hose”, so the corrected name has to rename it and
  // not create another. Its country can't change any more, which is why the last check still
  // expects `uz`.
  await page.getByLabel('Organization name').fill('Samsa House');
  await press(page, 'Russia', 'Continue');
  await expect(page.getByText(/only its name can be changed/)).toBeVisible();
  await press(page, 'Continue');
  await page.getByLabel('Location name').fill('Chors');
  // A browser's focus ring would run through the label above.
  await expect(page.getByLabel('Location name')).toHaveCSS('outline-width', '0px');

  // Adds a location past the client while its form is open. The client has to tell this stranger
  // from its own location, whose reply is about to be lost.
  const orgId = control.world.organisations.at(-1)?.id;
  const colleagues = { name: 'Depot', city_id: null, currency: 'USD' };
  await control.callAs(control.user.id, 'POST', `/orgs/${orgId}/points`, colleagues);
  await press(page, 'Continue');
  // The name is corrected only after the request has left, so “Chorsu” has to become the new name
  // of the location created as “Chors”.
  await expect.poll(() => control.requests(`POST /orgs/${orgId}/points`)).toHaveLength(2);
  await page.getByLabel('Location name').fill('Chorsu');
  await press(page, 'Add another location');
  await expect(button(page, /^Chorsu\. No city/)).toBeVisible();
  await page.getByLabel('Location name').fill('Bazaar');
  await press(page, 'Continue');
  // Three requests for three locations: Depot, Chors and Bazaar. A repeated creation would make
  // the count too high.
  await expect.poll(() => control.requests(`POST /orgs/${orgId}/points`)).toHaveLength(3);
  // The reply to the first press was lost, so a second one is needed to go on with the location
  // that is already there.
  await press(page, 'Continue');
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();

  await page.reload();
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();
  await press(page, 'Back', /^Chorsu\./, /^City,/, 'Uzbekistan', /^Tashkent/);
  // Moving on to Bazaar must not drop the city just chosen for Chorsu: its button shows Tashkent
  // while the field already holds the next name.
  await press(page, /^Bazaar\./);
  await expect(button(page, /^Chorsu\. Tashkent/)).toBeVisible();
  await expect(page.getByLabel('Location name')).toHaveValue('Bazaar');
  await press(page, /^Delete location: Depot/, 'Delete location', 'Continue', /Google Sheets/);
  await page.getByLabel('Spreadsheet link').fill('https://sheets.example/spreadsheets/d/private');
  await press(page, 'Check access');
  await expect(page.getByText(/^No access to the spreadsheet/)).toBeVisible();
  await page.getByLabel('Spreadsheet link').fill('https://sheets.example/spreadsheets/d/plan');
  await press(page, 'Check access');
  await page.getByRole('checkbox', { name: /^Budget/ }).click();
  // A ticked tab is not enough; Connect stays disabled until the tab has been described.
  await expect(button(page, 'Connect')).toBeDisabled();
  await page.getByLabel('What is in this tab: Budget').fill('Monthly budget');
  await press(page, 'Connect', 'Done', 'Continue');
  await expect(page.getByRole('img', { name: 'Fresh data is already available' })).toHaveCount(2);
  await page.reload();
  await expect(page.getByText(/^Step 4 of/)).toBeVisible();
  await press(page, 'Continue');

  // The AI starts working, but its reply is lost.
  const starts = /first-dashboard\/plans(\/[\w-]+\/confirm)?$/;
  await page.route(starts, async (route) => {
    // Only the requests that start work lose their replies. Reads pass, so the client can find out
    // that the job is running.
    if (route.request().method() !== 'POST') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  // From here on a job moves only when it is stepped. The failure is arranged before the goal is
  // sent, because it applies to the next job of its kind.
  control.paceJobs(Infinity);
  control.failNextJob('first-plan');
  const goal = page.getByPlaceholder('Describe your task…');
  await goal.fill('Sales and guests');
  // A double click must start a single plan. The count of two further down is reached only with
  // the deliberate second Send.
  await button(page, 'Send').dblclick();
  await expect(page.getByText('Planning your dashboard')).toBeVisible();
  control.stepJobs('first-plan', 3);
  await expect(page.getByText('The dashboard didn’t work out')).toBeVisible();
  await expect(goal).toHaveValue('Sales and guests');
  await press(page, 'Send');
  await expect.poll(() => control.requests(/^POST .*\/plans$/)).toHaveLength(2);
  // Reloads while the job stands still, so the client has to find the running plan again instead
  // of offering an empty form.
  await page.reload();
  await expect(page.getByText('Planning your dashboard')).toBeVisible();
  control.stepJobs('first-plan', 3);
  const change = page.getByPlaceholder('What should change?');
  await expect(change).toHaveValue('');
  // A change that fails leaves the plan as it was.
  control.failNextJob('first-plan');
  await change.fill('Add the weather');
  await press(page, 'Send');
  await expect(page.getByText('Planning your dashboard')).toBeVisible();
  control.stepJobs('first-plan', 3);
  await expect(page.getByText(/^Couldn’t change the plan/)).toBeVisible();
  await expect(change).toHaveValue('Add the weather');
  // Builds from the plan that was there before the failed change, without asking for a new one.
  await press(page, 'Build');
  await expect(page.getByText('Building your dashboard')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Building your dashboard')).toBeVisible();
  control.stepJobs('first-build', 9);
  await press(page, 'Open the dashboard');
  // The three are the plan that failed, the one sent again and the change that failed. The double
  // click, the lost replies and the reloads must have added none, and the build was confirmed
  // once.
  expect(control.requests(/^POST .*\/plans$/)).toHaveLength(3);
  expect(control.requests(/^POST .*\/confirm$/)).toHaveLength(1);

  await expect(page.getByText('The day at a glance')).toBeVisible();
  await expect(
    page.frameLocator('iframe').first().getByRole('heading', { name: 'Revenue' }),
  ).toBeVisible();
  // `toMatchObject` also compares the length of arrays, so this demands a single organisation with
  // exactly two locations, in this order and without Depot.
  expect(control.world.organisations.filter(({ name }) => name.startsWith('Samsa'))).toMatchObject([
    {
      name: 'Samsa House',
      country: 'uz',
      points: [{ name: 'Chorsu', currency: 'UZS' }, { name: 'Bazaar' }],
    },
  ]);
  // Polled, because the dashboard may be visible before the client has closed the draft on the
  // service.
  await expect
    .poll(() => control.callAs(control.user.id, 'GET', '/onboarding/draft'))
    .toMatchObject({ data: { active: false } });
});

test('a set-up in another tab leaves what was typed into this one alone', async ({
  page,
  context,
  service,
}) => {
  async function create(tab: Page) {
    await tab.getByRole('tab', { name: 'Profile' }).click();
    await press(tab, /^Switch organization/, 'Create organization');
    return tab.getByLabel('Organization name');
  }
  await openSignedIn(page, service);
  await (await create(page)).fill('Samsa House');
  // A second page of the same context shares the browser's storage and is signed in already. A
  // draft kept in one common place would be overwritten here.
  const other = await context.newPage();
  await other.goto(service.url);
  await (await create(other)).fill('Plov House');
  // After the reload the field has to be filled from what this tab kept: “Samsa House”, not the
  // later “Plov House”.
  await page.reload();
  await expect(await create(page)).toHaveValue('Samsa House');
});

test('a set-up that was stopped before the first location can be gone on with', async ({
  page,
  service,
}) => {
  const { control } = service;
  const body = { name: 'Samsa House', country: 'uz', industry: 'restaurants' };
  // Leaves an organisation without locations, as a set-up stopped after its first step would. The
  // new one is last in the list, so `at(-1)` finds it only after this call is done.
  await control.callAs(control.user.id, 'POST', '/orgs/', body);
  await openSignedIn(page, service, { org: control.world.organisations.at(-1)?.id });
  await press(page, 'Continue setup');
  await expect(page.getByText(/^Step 2 of/)).toBeVisible();
  // Stopping must not close the way back: the set-up is entered once from the dashboards and once
  // more from Data in the profile.
  await press(page, 'Close', 'Stop');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Data/, 'Continue setup');
  await page.getByLabel('Location name').fill('Chorsu');
  await press(page, 'Continue');
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();
  expect(control.world.organisations.at(-1)?.points).toMatchObject([{ name: 'Chorsu' }]);
});

test('shows what is being edited, deleted and loaded on a small phone', async ({
  page,
  service,
}) => {
  const { control } = service;
  control.paceJobs(Infinity);
  await page.setViewportSize({ width: 360, height: 640 });
  const call = (method: string, path: string, body?: object) =>
    control.callAs(control.user.id, method, path, body);
  await call('POST', '/orgs/', { name: 'Samsa House', country: 'uz', industry: 'restaurants' });
  const org = control.world.organisations.at(-1);
  // Six locations make the list long for a screen 640 pixels high. They are created one by one to
  // keep their order, and the connection below takes the first, Chorsu.
  for (const name of ['Chorsu', 'Bazaar', 'Depot', 'Garden', 'Airport', 'Station'])
    await call('POST', `/orgs/${org?.id}/points`, { name, city_id: null, currency: 'UZS' });
  await call('POST', `/orgs/${org?.id}/connections`, {
    plugin_id: 'iiko',
    point_ids: [org?.points[0]?.id],
    credentials: { server: 'pos.example.com', login: 'api', password: 'secret' },
  });
  const state = { orgId: org?.id, name: 'Samsa House' };
  // The stored draft makes the client open on the locations step at once, with nothing to click
  // through.
  await call('PUT', '/onboarding/draft', { active: true, step: 2, state });
  await openSignedIn(page, service, { org: org?.id });

  await press(page, /^Bazaar\./);
  await expect(page.getByLabel('Location name')).toHaveValue('Bazaar');
  // A ratio of 1 demands the whole label in view, so choosing a location from the list has to
  // bring its form onto the small screen and not just fill it out of sight.
  await expect(page.getByText('Currency')).toBeInViewport({ ratio: 1 });

  await press(page, /^Delete location: Depot/, 'Delete location');
  const told = await page.getByText('Location deleted').boundingBox();
  const next = await button(page, 'Continue').boundingBox();
  // The lower edge of the message must lie above the button. A message at 500 with a height of 40
  // ends at 540, so Continue has to begin further down than that.
  expect((told?.y ?? 0) + (told?.height ?? 0)).toBeLessThan(next?.y ?? 0);

  await press(page, 'Continue', 'Continue');
  // Ten steps bring the loading to 25% and ten more to 50%, so the figure has to follow the job
  // while the page stays open.
  control.stepJobs('history', 10);
  await expect(page.getByText('25% done')).toBeVisible();
  control.stepJobs('history', 10);
  await expect(page.getByText('50% done')).toBeVisible();
});

// Each entry is the series of buttons that leaves the set-up. Two names are joined with their
// quotes, so the title ends in “Close”, “Stop”.
for (const way of [['Skip for now'], ['Close', 'Stop']]) {
  test(`a dashboard that nobody waited for appears by itself after “${way.join('”, “')}”`, async ({
    page,
    service,
  }) => {
    const { control } = service;
    control.paceJobs(Infinity);
    const call = (method: string, path: string, body?: object) =>
      control.callAs(control.user.id, method, path, body);
    await call('POST', '/orgs/', { name: 'Samsa House', country: 'uz', industry: 'restaurants' });
    const orgId = control.world.organisations.at(-1)?.id;
    await call('POST', `/orgs/${orgId}/points`, { name: 'Chorsu', city_id: null, currency: 'UZS' });
    const plans = `/orgs/${orgId}/first-dashboard/plans`;
    await call('POST', plans, { prompt: 'Sales', previous_plan_id: null });
    // The plan must be finished before it can be read as the latest and confirmed. The confirmed
    // build then stands still until it is stepped.
    control.stepJobs('first-plan', 3);
    const { data: plan } = (await call('GET', `${plans}/latest`)) as { data: { id: string } };
    await call('POST', `${plans}/${plan.id}/confirm`);
    const state = { orgId, name: 'Samsa House' };
    await call('PUT', '/onboarding/draft', { active: true, step: 5, state });

    await openSignedIn(page, service, { org: orgId });
    await expect(page.getByText('Building your dashboard')).toBeVisible();
    await press(page, ...way);
    await expect(page.getByText('Build with AI')).toBeVisible();
    // The build ends only after the set-up was left. The page is not reloaded, so the dashboards
    // screen has to notice the new dashboard on its own.
    control.stepJobs('first-build', 9);
    await expect(page.getByText('The day at a glance')).toBeVisible();
  });
}
