import { button, press } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openSignedIn } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

const SETTINGS = '/orgs/mindal/notification-settings';

test('a notification setting that fails to save goes back, and stays out of the next save', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, 'Notifications');

  control.gateway(`PUT ${SETTINGS}`, 502, 1);
  await page.getByRole('switch', { name: 'AI answers' }).click();
  await expect(page.getByText('Could not save the setting')).toBeVisible();
  await expect(page.getByRole('switch', { name: 'AI answers' })).toBeChecked();

  await press(page, /^Time 23:00/, '22:00', 'Save');
  await expect(button(page, /^Time 22:00/)).toBeVisible();
  await expect
    .poll(() => control.callAs(control.user.id, 'GET', SETTINGS))
    .toMatchObject({ data: { quiet_from_hour: 22, push_types: { answers: true } } });
});

test('a picked language reaches the service, which writes pushes in it', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Interface language/, 'Türkçe');
  await expect.poll(() => service.control.user.locale).toBe('tr');
});
