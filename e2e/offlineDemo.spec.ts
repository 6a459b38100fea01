/*
 * Runs the build that has no service behind it. One test checks that actions which need a service
 * are refused with a message, another that changes to the team and settings hold during the visit,
 * and the last what the metric rules show. Each test signs in afresh through `openOfflineDemo`,
 * and the browser is launched with a fake microphone for the dictation step.
 */
import type { Page } from '@playwright/test';
import { toast } from './faults/faults.ts';
import { button, press } from './support/buttons.ts';
import { expect, skipTour } from './support/client.ts';
import { dictate, FAKE_MICROPHONE } from './support/microphone.ts';
import { openOfflineDemo, test } from './support/offlineDemo.ts';
import { openHiddenRoute } from './support/openHiddenRoute.ts';
import { field } from './support/uncovered.ts';

// The demo's chat, pulse, sources and scripted editor are tested beside their features.
test.use({ launchOptions: FAKE_MICROPHONE, actionTimeout: 20_000 });

/**
 * Takes the last match, since more than one tab of that name may be in the document.
 */
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).last().click();

async function expectRefusal(page: Page) {
  await expect(toast(page)).toHaveText('This isn’t available in the demo.');
  // Or the next refusal would be taken for granted.
  await expect(toast(page)).toHaveCount(0, { timeout: 20_000 });
}

test('what needs a service says so', async ({ page, service }) => {
  // Three refusals are waited out one after another, each until its message is gone, so the time
  // limit is tripled.
  test.slow();
  await openOfflineDemo(page, service);
  await press(page, 'Choose dashboard', 'New dashboard', /^From scratch/);
  await field(page).fill('Bar');
  await page.getByRole('radio', { name: /^Only me/ }).click();
  await press(page, 'Next', 'Create');
  await expectRefusal(page);
  await press(page, 'Close');

  await openTab(page, 'AI Chat');
  await dictate(page);
  await expectRefusal(page);

  await openTab(page, 'Profile');
  await press(page, /^Team/, 'Leave organization', 'Leave');
  await expectRefusal(page);
});

test('the team and the settings change on the device alone', async ({ page, service }) => {
  await openOfflineDemo(page, service);
  await openTab(page, 'Profile');
  await expect(page.getByRole('tab')).toHaveText([/Dashboards/, /AI Chat/, /Pulse/, /Profile/]);

  await press(page, /^Team/, /^Тимур Ли/, /^Role/);
  await page.getByRole('radio', { name: /^Reader/ }).click();
  await press(page, 'Back');
  await expect(page.getByText(/^Reader · sees/)).toHaveCount(2);
  await press(page, 'Back', 'Notifications');
  await page.getByRole('switch', { name: 'AI answers' }).click();
  await press(page, 'Back');
  // The settings must be gone before they are opened again. Otherwise the switch checked next
  // could be the old one, still on the page, and would say nothing about whether the change was
  // kept.
  await expect(page.getByRole('switch')).toHaveCount(0);
  await press(page, 'Notifications');
  await expect(page.getByRole('switch', { name: 'AI answers' })).not.toBeChecked();
  await press(page, 'Back', /^Switch organization/, /^Сеть №4,/);
  // A list given to `toHaveText` also fixes the number and order of the tabs, so AI Chat, one of
  // the four above, must be gone after the switch.
  await expect(page.getByRole('tab')).toHaveText([/Dashboards/, /Pulse/, /Profile/]);

  await button(page, 'Sign out').click();
  // The confirming button has the same name as the one that opens the question, so the question
  // must be visible before the second press.
  await expect(page.getByText('Sign out of your account?')).toBeVisible();
  await press(page, 'Sign out');
  await skipTour(page);
  await expect(page.getByPlaceholder('name@example.com')).toBeVisible();
});

test('the metric rules are the articles confirmed in the chat', async ({ page, service }) => {
  await openOfflineDemo(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await openHiddenRoute(page, 'metric-rules', { orgId: 'demo-cafe' });
  await expect(page.getByText('Количество чеков')).toBeVisible();
  // A count of zero would also pass on an empty screen, which is why a rule that does belong there
  // is awaited first.
  await expect(page.getByText('Служебные заказы')).toHaveCount(0);
  await expect(page.getByText(/27 мая/)).toBeVisible();
});
