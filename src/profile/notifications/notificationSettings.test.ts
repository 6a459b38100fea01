import { resetSessionState } from '@/lib/state/sessionReset';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshOrgs } from '@/session/organisations';
import { answer, sent } from '@/session/testing/heldService';
import { changeNotificationSettings, refreshNotificationSettings } from './notificationSettings';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

const SETTINGS = '/orgs/o/notification-settings';
const hours = { quiet_from_hour: 23, quiet_to_hour: 8 };
const settings = { push_enabled: true, quiet_enabled: true, ...hours };

beforeEach(async () => {
  void refreshOrgs();
  await answer('GET /orgs/', [{ id: 'o', name: 'Cafe', role: 'admin' }]);
  setCurrentOrg('o');
  refreshNotificationSettings();
  await answer(`GET ${SETTINGS}`, settings);
  await sent();
});
afterEach(resetSessionState);

test('a change keeps what was changed on another device since the screen was opened', async () => {
  void changeNotificationSettings({ push_types: { releases: false } });
  await answer(`GET ${SETTINGS}`, {
    ...settings,
    quiet_to_hour: 9,
    push_types: { answers: false },
  });
  const [, [, body] = []] = await sent();
  expect(body).toMatchObject({
    quiet_to_hour: 9,
    push_types: { releases: false, answers: false, dashboards: true },
  });
});

test('a change that waits for the one before it is not saved after a sign-out', async () => {
  void changeNotificationSettings({ push_enabled: false });
  void changeNotificationSettings({ quiet_enabled: false });
  await answer(`GET ${SETTINGS}`, settings);
  expect(await sent()).toHaveLength(2);
  resetSessionState();
  await answer(`PUT ${SETTINGS}`);
  expect(await sent()).toEqual([]);
});
