import { expect } from './client.ts';
import { openOfflineDemo, test } from './offlineDemo.ts';

test('the offline demo opens with its own code and never calls a service', async ({
  page,
  service,
}) => {
  await openOfflineDemo(page, service);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  expect(service.control.requests()).toEqual([]);
});
