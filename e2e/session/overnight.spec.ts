/*
 * Leaves a conversation open from the evening of July 28 until the next morning in Almaty and
 * checks that its day label and the dashboard's period move on. Two clocks are involved, the one
 * behind now() and the one installed in the page, and both have to be moved by the same ten hours.
 */
import { press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { returnToPage } from '../support/returnToPage.ts';
import { openSignedIn } from '../support/signedIn.ts';

const NIGHT_MS = 10 * 3_600_000;
/**
 * The distance from the real time to the chosen evening. Adding it to Date.now() gives a clock
 * that starts at that evening and keeps running.
 */
const sinceEvening = Date.parse('2026-07-28T17:00:00Z') - Date.now();
let night = 0;
const now = () => new Date(Date.now() + sinceEvening + night);

test.use({ options: { scene: { widgets: 1 }, now }, timezoneId: 'Asia/Almaty' });

test('a conversation left open overnight is yesterday’s in the morning', async ({
  page,
  service,
}) => {
  // The variable belongs to the module, so a repeated run in the same worker would otherwise begin
  // in the morning.
  night = 0;
  service.control.paceJobs(0);
  await page.clock.install({ time: now() });
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'AI Chat' }).click();
  await page.getByTestId('scene-chat').getByRole('textbox').fill('Revenue yesterday?');
  await press(page, 'Send');
  const conversation = page.getByTestId('chat-conversation');
  await expect(conversation.getByText('Today', { exact: true })).toBeVisible();

  // 17:00 UTC plus ten hours is 03:00 UTC on July 29, which is past midnight in Almaty too.
  night = NIGHT_MS;
  await page.clock.fastForward(NIGHT_MS);
  await returnToPage(page);
  await expect(conversation.getByText('Yesterday', { exact: true })).toBeVisible();
  await expect(conversation.getByText('Today', { exact: true })).toHaveCount(0);
  await page.getByRole('tab', { name: 'Dashboards' }).click();
  await expect(page.getByTestId('dashboard-period')).toHaveText('July 29');
});
