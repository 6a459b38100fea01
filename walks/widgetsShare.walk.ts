/*
 * Creates a public link with its own expiry, checks what was sent to the service, then finds the
 * link in the share sheet and revokes it.
 */
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { see } from './harness/screen';
import { back, press } from './harness/user';

test('creates a link that expires on a chosen day, then revokes it', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  await press('Dashboard actions');
  await press('Share');
  await press('Custom date');
  await press('Available until');
  await press('23:00');
  await back();
  await press('Create link');
  await see('Link created');
  const [created] = control.requests('POST /orgs/mindal/dashboards/network/public-links');
  const { custom_expires_at } = created!.body as { custom_expires_at: string };
  // getHours reads the time in the local zone, so 23 means the chosen hour was taken as local time
  // before being sent.
  expect(new Date(custom_expires_at).getHours()).toBe(23);

  await press('Done');
  await press('Dashboard actions');
  await press('Share');
  await press(/^Open link analytics for Day/);
  await see('No one has opened the link yet');
  await press('Revoke link');
  await answerAlert('Revoke link');
  await see('Link revoked');
});
