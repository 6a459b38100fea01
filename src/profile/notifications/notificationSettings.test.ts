/*
 * Checks how changes to the notification settings are merged and in what order they are sent. The
 * API client is replaced by a held service, whose requests the test answers one by one. Each test
 * starts with one current organisation whose settings have been loaded, and then reads the sent
 * requests and their bodies.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests, sent } from '@/session/testing/heldService';
import { changeNotificationSettings, refreshNotificationSettings } from './notificationSettings';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

const SETTINGS = '/orgs/o/notification-settings';
const hours = { quiet_from_hour: 23, quiet_to_hour: 8 };
const settings = { push_enabled: true, quiet_enabled: true, ...hours };

beforeEach(async () => {
  forgetRequests();
  // Not awaited, because it can't finish before the next line answers its request. The list has to
  // be there before 'o' is made current, and the settings are loaded for that organisation.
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
  // Skips the first request and takes the body of the second, the save. Its hour 9 comes from the
  // fresh answer and not from the 8 loaded earlier, `answers` from the other device, and
  // `releases` from the change itself. `dashboards` was in neither, so it is filled in as on.
  const [, [, body] = []] = await sent();
  expect(body).toMatchObject({
    quiet_to_hour: 9,
    push_types: { releases: false, answers: false, dashboards: true },
  });
});

test('switches that are turned one after another are saved together, and a later one after them', async () => {
  void changeNotificationSettings({ push_enabled: false });
  void changeNotificationSettings({ quiet_enabled: false });
  await answer(`GET ${SETTINGS}`, settings);
  // Made after the load was answered, so it comes too late for the first save. That one carries
  // the two switches, and the hour follows in a save of its own, after another load.
  void changeNotificationSettings({ quiet_to_hour: 9 });
  const off = { push_enabled: false, quiet_enabled: false };
  expect((await sent()).at(-1)).toEqual([`PUT ${SETTINGS}`, expect.objectContaining(off)]);
  await answer(`PUT ${SETTINGS}`);
  // One for the store, and one for the later change.
  for (let load = 0; load < 2; load += 1) await answer(`GET ${SETTINGS}`, { ...settings, ...off });
  expect((await sent()).at(-1)?.[1]).toMatchObject({ ...off, quiet_to_hour: 9 });
});
