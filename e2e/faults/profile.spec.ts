import { expect, test } from '../client.ts';
import { press } from '../data/dataScreens.ts';
import { openSignedIn } from '../signedIn.ts';
import { switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a notification setting', async ({ page, service }) => {
  const { control } = service;
  const requests = 'PUT /orgs/mindal/notification-settings';
  const answers = page.getByRole('switch', { name: 'AI answers' });
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, 'Notifications');

  await underEachFault(control, {
    requests,
    faults: TRANSPORT_FAULTS,
    send: () => answers.click(),
    async failed() {
      await expect(answers).toBeChecked();
      await expect(toast(page)).toHaveText(/Could not save the setting|connection/);
    },
  });

  await switchInMidRequest(page, control, {
    requests,
    send: () => answers.click(),
    leave: () => page.keyboard.press('Escape'),
  });
  await press(page, 'Notifications');
  await expect(answers).toBeChecked();
});
