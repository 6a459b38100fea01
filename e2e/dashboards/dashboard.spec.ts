/*
 * Tests the dashboard screen: its feed of widgets, its periods, sharing, reordering and the switch
 * between organisations. Every widget is an iframe, so the tests read titles and texts through
 * `cards` and `titleOf`. What the client asked of the service is read from `service.control`,
 * which also breaks and heals requests. Where the day matters, the service and the page must be
 * given the same time, and `setTime` does this for the larger group.
 */
import type { Page } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { switchOrganisation } from '../support/profileTab.ts';
import { reloadPage } from '../support/reloadPage.ts';
import { returnToPage } from '../support/returnToPage.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { fingerOn } from '../support/touch.ts';

/** The title inside the widget's iframe, by index in the feed. */
const cards = (page: Page) => page.locator('iframe');
/**
 * A locator is looked up anew at each check, so an index means whichever widget stands there at
 * that moment, also after a reorder.
 */
const titleOf = (page: Page, index: number) =>
  cards(page).nth(index).contentFrame().getByRole('heading').first();

test('twenty widgets come one after another, each loaded once', async ({ page, service }) => {
  const loads: string[] = [];
  page.on('framenavigated', (frame) => {
    // Navigations of the page itself are left out, so each entry is one load of a widget's frame.
    // A widget that loaded twice would bring the list above 20.
    if (frame !== page.mainFrame()) loads.push(frame.name());
  });
  await openSignedIn(page, service);
  await expect(titleOf(page, 0)).toHaveText('Revenue');
  await expect(cards(page)).toHaveCount(20, { timeout: 40_000 });
  // The last frame must have its content before the loads are counted.
  await expect(titleOf(page, 19)).toBeAttached();
  expect(loads).toHaveLength(20);
});

test('the support team can read a dashboard’s name on a small phone', async ({ page, service }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn(page, service, { as: 'marina', language: 'tr' });
  const name = page.getByTestId('dashboard-name');
  await expect(name).toHaveText('Tüm restoranlar');
  // Text that needs more room than its box has, in width or in height, is cut off. The name is
  // checked first, so that the final text is measured.
  const isCut = name.evaluate(
    (text) => text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight,
  );
  expect(await isCut).toBe(false);
});

test.describe('after New Year', () => {
  // A Saturday whose week began on Monday, December 28, so the period spans two years.
  const now = new Date('2027-01-02T09:00:00Z');
  test.use({ options: { scene: { widgets: 1 }, now: () => now } });

  test('the header names the week without a year, the link that is shared with one', async ({
    page,
    service,
  }) => {
    await page.clock.setFixedTime(now);
    await openSignedIn(page, service);
    await page.getByText('Week', { exact: true }).click();
    await expect(page.getByTestId('dashboard-period')).toHaveText('Dec 28 – Jan 3');
    await page.getByTestId('dashboard-header-menu').click();
    await page.getByRole('menuitem', { name: 'Share' }).click();
    await expect(button(page, 'Change period: Week · Dec 28, 2026 – Jan 3')).toBeVisible();
  });
});

test.describe('a dashboard with a few widgets', () => {
  // The service gets a function that reads this variable, so assigning a new time reaches a
  // service that is already running.
  let now = new Date();
  test.use({ options: { scene: { widgets: 4 }, now: () => now } });

  /** Sets the clocks of the service and of the phone. */
  async function setTime(page: Page, time: string) {
    // Both clocks move together, otherwise the client and the service could disagree about which
    // day it is.
    now = new Date(time);
    await page.clock.setFixedTime(now);
  }

  test.beforeEach(async ({ page, service }) => {
    // Set anew before each test, as `now` keeps the time that the previous one left in it.
    await setTime(page, '2026-07-28T09:00:00Z');
    await openSignedIn(page, service);
    await expect(titleOf(page, 0)).toHaveText('Revenue');
  });

  test('shows the new day to whoever comes back the morning after', async ({ page, service }) => {
    // Leaves the calendar open on July, so that the return has to bring both the header and the
    // calendar to August.
    await page.getByText('July 28').click();
    await expect(page.getByText('July 2026')).toBeVisible();
    await setTime(page, '2026-08-01T04:00:00Z');
    await returnToPage(page);
    await expect(page.getByText('August 1')).toBeVisible();
    await expect(page.getByText('August 2026')).toBeVisible();
    // The header can change before the request is made, so the newest request is polled for.
    const newest = () => service.control.requests('/widgets').at(-1)?.path;
    await expect.poll(newest).toContain('target_date=2026-08-01');
  });

  test('keeps the day that is closing, and its open widget, through a moment’s absence at midnight', async ({
    page,
  }) => {
    const period = page.getByTestId('dashboard-period');
    const detail = page.getByTestId('widget-detail');
    const closeDetail = () => button(page, 'Close “Revenue” details').click();
    // Midnight falls at 19:00 UTC here: this is 23:50 on July 28, and the return at 19:05 UTC is
    // 00:05 on July 29.
    await setTime(page, '2026-07-28T18:50:00Z');
    await button(page, '“Revenue”. Open details').click();
    await expect(detail.frameLocator('iframe').getByText('By location')).toBeVisible();
    await setTime(page, '2026-07-28T19:05:00Z');
    await returnToPage(page);
    // Also proves that the detail stayed open through the absence, as its close button is still
    // there to click.
    await closeDetail();
    await expect(detail).toHaveCount(0);
    await expect(period).toHaveText('July 28');
    // Until it comes by itself, the new day can be chosen.
    await period.click();
    await expect(button(page, '29 July 2026')).toBeEnabled();
    // Closes the calendar, so that the widget can be clicked again.
    await page.keyboard.press('Escape');

    await button(page, '“Revenue”. Open details').click();
    // This absence lasts until 9 in the morning. Now the dashboard moves on to July 29, although
    // the detail that was open stays open.
    await setTime(page, '2026-07-29T04:00:00Z');
    await returnToPage(page);
    await expect(detail.frameLocator('iframe').getByText('By location')).toBeVisible();
    await closeDetail();
    await expect(period).toHaveText('July 29');
  });

  test('keeps a public link in view that was made the evening before', async ({ page }) => {
    await page.getByTestId('dashboard-header-menu').click();
    await page.getByRole('menuitem', { name: 'Share' }).click();
    await button(page, 'Create link').click();
    const link = page.getByText(/\/public\//);
    await expect(link).toBeVisible();
    await setTime(page, '2026-07-29T04:00:00Z');
    await returnToPage(page);
    // The dashboard moves to the new day behind the link, which must not vanish with that change.
    await expect(page.getByTestId('dashboard-period')).toHaveText('July 29');
    await expect(link).toBeVisible();
  });

  test('is read over a week, a month and an own range, also when the connection breaks between them', async ({
    page,
    service,
  }) => {
    const { control } = service;
    await page.getByText('Week', { exact: true }).click();
    await expect(page.getByText('Jul 27 – Aug 2')).toBeVisible();
    await expect(cards(page).first().contentFrame().getByText('vs the week before')).toBeVisible();

    control.cut('/widgets');
    await page.getByText('Month', { exact: true }).click();
    await expect(page.getByText('Could not load widgets.')).toBeVisible();
    // The week's widgets must not stay on screen under the name of a month that failed to load.
    await expect(cards(page)).toHaveCount(0);
    // The service has to answer again before the retry, which asks for the month that was chosen
    // and not for the week.
    control.heal();
    await page.getByText('Retry').click();
    await expect(cards(page).first().contentFrame().getByText('vs the month before')).toBeVisible();

    await page.getByText('July 2026').click();
    await page.getByText('Choose a date range').click();
    // The name must match exactly, since `9 July 2026` is also part of `29 July 2026`, just as `3
    // July 2026` is part of `13 July 2026`. The later day is chosen first to show that the range
    // is put in order: it starts on the 3rd and ends on the 9th.
    await page.getByRole('button', { name: '9 July 2026', exact: true }).click();
    await page.getByRole('button', { name: '3 July 2026', exact: true }).click();
    await page.getByText('Apply').click();
    await expect(page.getByText('Jul 3 – Jul 9')).toBeVisible();
    await expect(page.getByText('Custom', { exact: true })).toBeVisible();
    await expect
      .poll(() => control.requests('/widgets').at(-1)?.path)
      .toContain('date_start=2026-07-03&date_end=2026-07-09');
  });

  test('is shared with the days of its range, on which the public link stays', async ({ page }) => {
    await page.getByText('Month', { exact: true }).click();
    await page.getByText('July 2026').click();
    await page.getByText('Choose a date range').click();
    await button(page, 'Year to date').click();
    await expect(page.getByTestId('dashboard-period')).toHaveText('Year to date');
    await page.getByTestId('dashboard-header-menu').click();
    await page.getByRole('menuitem', { name: 'Share' }).click();
    // The dashboard calls the period by its name, but for sharing it becomes fixed days, from
    // January 1 to the test's today, July 28.
    await expect(button(page, 'Change period: Custom · Jan 1 – Jul 28')).toBeVisible();
  });

  test('offers its editor again after another period was opened or could not be', async ({
    page,
    service: { control },
  }) => {
    const editor = page.getByRole('button', { name: 'AI editor' });
    // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the feed
    // first.
    await cards(page).first().hover();
    await page.mouse.wheel(0, 400);
    await expect(editor).not.toBeInViewport();
    await page.getByText('Week', { exact: true }).click();
    await expect(editor).toBeInViewport();

    control.cut('/widgets');
    await page.getByText('Month', { exact: true }).click();
    await expect(page.getByText('Could not load widgets.')).toBeVisible();
    await expect(editor).toBeInViewport();

    // A colleague has deleted the dashboard meanwhile.
    control.heal();
    // Removes the first dashboard, the one on screen, straight from the service's world. The retry
    // then has to open the next one instead of failing again.
    control.world.organisations[0]?.dashboards.shift();
    await page.getByText('Retry').click();
    await expect(page.getByText('Kitchen and stock')).toBeVisible();
    await expect(cards(page)).not.toHaveCount(0);
  });

  test('keeps the order that its widgets are dragged into, and restores one whose removal failed', async ({
    page,
    service,
  }) => {
    const { control } = service;
    // Reads the names from the labels of the hide buttons, which are there in reorder mode: `Hide
    // “Revenue” widget` gives `Revenue`. They are sorted by their place on screen, as the order in
    // the document need not follow a drag.
    const names = () =>
      page
        .getByRole('button', { name: /^Hide “/ })
        .evaluateAll((badges) =>
          badges
            .toSorted((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
            .map((badge) => badge.getAttribute('aria-label')?.match(/“(.*)”/)?.[1]),
        );

    // Held until the menu shows: on a busy machine a timed press can end as a tap, which opens the detail.
    const holding = await fingerOn(cards(page).first());
    await expect(page.getByText('Reorder')).toBeVisible();
    await holding.lift();
    await page.getByText('Reorder').click();
    await expect(page.getByText('Done')).toBeVisible();
    await expect.poll(names).toHaveLength(4);
    const [first, second] = await names();

    // A drag can't start with the touch that entered reorder mode, nor right after it.
    await page.waitForTimeout(400);
    const finger = await fingerOn(cards(page).first());
    // The finger rests before it moves, so that the touch counts as a drag and not as scrolling.
    await finger.hold(350);
    await finger.moveBy(460);
    await finger.lift();
    await expect.poll(async () => (await names())[0]).toBe(second);
    // One drag must save the order once, not at every place it passes.
    await expect.poll(() => control.requests('/widgets/order')).toHaveLength(1);
    const order = await names();
    expect(order).toContain(first);

    // From here on every DELETE fails, so the hidden widget has to come back, and to its old place
    // rather than to the end.
    control.refuse('DELETE', { code: 'INTERNAL', status: 500 });
    const hide = page.getByRole('button', { name: `Hide “${second}” widget` });
    await hide.click();
    // Without `exact` the name would also match the hide buttons of the widgets.
    await page.getByRole('button', { name: 'Hide', exact: true }).click();
    await expect(page.getByText('It was restored to the dashboard')).toBeVisible();
    await expect.poll(names).toEqual(order);

    control.heal();
    await hide.click();
    await page.getByRole('button', { name: 'Hide', exact: true }).click();
    await expect(page.getByText('Widget removed from the dashboard')).toBeVisible();
    // The hidden widget was the second at first and stood on top after the drag, so the rest is
    // the order without its first entry.
    await expect.poll(names).toEqual(order.slice(1));

    await page.getByText('Done').click();
    // After a reload the client has just what the service stored, which shows that both the order
    // and the removal were saved: three of four widgets are left.
    await reloadPage(page);
    await expect(titleOf(page, 0)).toHaveText(order[1] ?? '');
    await expect(cards(page)).toHaveCount(3);
  });

  test('is replaced on an organisation switch, and returns on switching back', async ({ page }) => {
    await page.getByRole('button', { name: 'Choose dashboard' }).click();
    await page.getByText('Kitchen and stock').click();
    // Waits until the other dashboard's widgets are shown. `Revenue` further down is then the
    // first widget of the other organisation.
    await expect(titleOf(page, 0)).not.toHaveText('Revenue');

    await switchOrganisation(page, 'Tal Market');
    await page.getByRole('tab', { name: 'Dashboards' }).click();
    await expect(page.getByText('Shops', { exact: true })).toBeVisible();
    await expect(titleOf(page, 0)).toHaveText('Revenue');

    await switchOrganisation(page, 'Mindal');
    await page.getByRole('tab', { name: 'Dashboards' }).click();
    // The choice made before the switch is still in force, not the organisation's first dashboard.
    await expect(page.getByText('Kitchen and stock')).toBeVisible();
  });
});
