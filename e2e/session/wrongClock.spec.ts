/*
 * Runs the client on a phone whose clock is wrong while the service keeps the right time, and goes
 * from the sign-in through dashboard, reviews, chat and assignments. The dates shown and the times
 * sent have to follow the service: now() is the right time, and the page's clock differs from it
 * by a fixed amount.
 */
import { button, press } from '../support/buttons.ts';
import { expect, skipTour, test } from '../support/client.ts';

const HOUR_MS = 3_600_000;
const sinceStart = Date.parse('2026-07-28T09:00:00Z') - Date.now();
const now = () => new Date(Date.now() + sinceStart);

test.use({ options: { scene: { widgets: 1 }, now } });

for (const [phone, ahead] of [
  ['three hours fast', 3 * HOUR_MS],
  ['a day slow', -24 * HOUR_MS],
] as const) {
  test(`the client works on a phone that is ${phone}`, async ({ page, service }) => {
    const { control } = service;
    control.paceJobs(1);
    // Has to come before the page is opened, so that the client never sees the right time.
    await page.clock.install({ time: now().getTime() + ahead });
    await page.goto(service.url);
    await skipTour(page);
    // The click opens another page. Both are started together, because a wait begun after the
    // click could miss it.
    const [bot] = await Promise.all([
      page.context().waitForEvent('page'),
      button(page, /with Telegram/).click(),
    ]);
    await bot.getByRole('button').click();
    await page.bringToFront();
    await expect(page.getByTestId('dashboard-period')).toHaveText('July 28');

    await page.getByRole('tab', { name: /Pulse/ }).click();
    await expect(page.getByText('Reviews are not updating')).toBeVisible();

    await page.getByRole('tab', { name: 'AI Chat' }).click();
    await page.getByTestId('scene-chat').getByRole('textbox').fill('Revenue yesterday?');
    await press(page, 'Send');
    await expect(button(page, /^Revenue: /)).toBeVisible();

    await page.getByRole('tab', { name: /Agents/ }).click();
    await press(page, 'All assignments', /^The week in a presentation/, 'Assignment conditions');
    await press(page, 'Pause', 'For an hour');
    await expect(page.getByText(/^Paused until/).last()).toBeVisible();
    const [pause] = control.requests(/assignments\/.*\/status$/);
    const body = pause?.body as { paused_until: string } | undefined;
    // Measured by the right clock. An hour added to the phone's own time would give 4 on the fast
    // phone and -23 on the slow one. With no time in the request the result is NaN, which fails
    // both comparisons.
    const hours = (Date.parse(body?.paused_until ?? '') - now().getTime()) / HOUR_MS;
    // Leaves three minutes for the time that passes between the press and this line.
    expect(hours).toBeGreaterThan(0.95);
    expect(hours).toBeLessThan(1.01);
  });
}
