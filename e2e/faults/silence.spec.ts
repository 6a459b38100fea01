/*
 * Checks what the client does when a connection stays open but brings no answer, or when the reply
 * to a change is lost. The browser's clock is replaced before the client loads, so its timeouts
 * run on time that the tests move forward. Each test first waits for its request to reach the
 * service and only then lets time pass, since the timeout concerns a request already under way.
 */
import type { Page } from '@playwright/test';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { toast } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

const TOO_LONG = /taking too long/;

/** Lets the time pass after which the client gives up a silent connection. */
async function waitInSilence(page: Page) {
  // All at once, the client's timer could be so late that it would take the phone for one that has slept.
  await page.clock.fastForward(17_000);
  // Steps through the last 3.5 seconds timer by timer, which brings the total to 17 + 3.5 = 20.5
  // seconds.
  await page.clock.runFor(3_500);
}

test.beforeEach(async ({ page, service }) => {
  await page.clock.install();
  await openSignedIn(page, service);
});

test('a tab that never loads says so, and loads on "Retry"', async ({ page, service }) => {
  const { control } = service;
  const heal = control.silence('GET /orgs/mindal/report-schedules');
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await press(page, 'Schedule');
  await expect.poll(() => control.requests('GET /orgs/mindal/report-schedules')).not.toEqual([]);
  await waitInSilence(page);
  heal();
  await press(page, 'Retry');
  await expect(button(page, 'Edit: Yesterday in numbers')).toBeVisible();
});

test('a switch after a silent one is saved all the same', async ({ page, service }) => {
  const { control } = service;
  const saves = 'PUT /orgs/mindal/notification-settings';
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Notifications/);
  const answers = page.getByRole('switch', { name: /answers/i });
  await expect(answers).toBeChecked();
  const heal = control.silence(saves);
  await answers.click();
  await expect.poll(() => control.requests(saves)).toHaveLength(1);
  await waitInSilence(page);
  // A second request follows within another 700 ms without a click: the client repeats the save
  // itself before it reports a failure.
  await page.clock.runFor(700);
  await expect.poll(() => control.requests(saves)).toHaveLength(2);
  await waitInSilence(page);
  await expect(toast(page)).toHaveText(TOO_LONG);
  heal();
  await answers.click();
  // Two requests belong to the silent attempts, so only a third proves that the new click was
  // sent.
  await expect.poll(() => control.requests(saves).length).toBeGreaterThan(2);
});

test('a change whose reply was lost shows once the service answers, however slow the line', async ({
  page,
  service,
}) => {
  const { control } = service;
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Notifications/);
  const answers = page.getByRole('switch', { name: /answers/i });
  control.loseReply('PUT /orgs/mindal/notification-settings');
  // Clears the log so that requests made while signing in do not count as the question asked after
  // the lost reply.
  control.forgetRequests();
  const release = control.hold('GET /auth/me');
  await answers.click();
  const asked = () => control.requests('GET /auth/me');
  // Each attempt moves the clock by 700 ms, until the client has asked exactly once for the
  // current state.
  await expect(async () => {
    await page.clock.runFor(700);
    expect(asked()).toHaveLength(1);
  }).toPass();
  await expect(answers).toBeChecked();
  // Another 15 seconds must not bring a second request: a slow answer is waited for, not asked for
  // again.
  await page.clock.runFor(15_000);
  expect(asked()).toHaveLength(1);
  release();
  // The switch turns off although its own reply was lost, because the released answer carries the
  // saved state.
  await expect(answers).not.toBeChecked();
});
