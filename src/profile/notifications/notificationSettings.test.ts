import { resetSessionState } from '@/lib/state/sessionReset';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshOrgs } from '@/session/organisations';
import { answer, sent } from '@/session/testing/heldService';
import { changeNotificationSettings, refreshNotificationSettings } from './notificationSettings';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

test('a change that waits for the one before it is not saved after a sign-out', async () => {
  void refreshOrgs();
  await answer('GET /orgs/', [{ id: 'o', name: 'Cafe', role: 'admin' }]);
  setCurrentOrg('o');
  refreshNotificationSettings();
  const hours = { quiet_from_hour: 23, quiet_to_hour: 8 };
  const settings = { push_enabled: true, quiet_enabled: true, ...hours };
  await answer('GET /orgs/o/notification-settings', settings);
  await sent();

  void changeNotificationSettings({ push_enabled: false });
  void changeNotificationSettings({ quiet_enabled: false });
  expect(await sent()).toHaveLength(1);
  resetSessionState();
  await answer('PUT /orgs/o/notification-settings');
  expect(await sent()).toEqual([]);
});
