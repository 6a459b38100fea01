/*
 * Checks that a pending request from someone who left an organisation leads to onLeftLastOrg only
 * when the list of organisations is empty. Both cases answer that list through the held service,
 * then mount the hook and count the calls.
 */
import { renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { requestOrglessOnboarding } from '@/session/intents/onboardingIntents';
import { refreshOrgs } from '@/session/organisations';
import { answer } from '@/session/testing/heldService';
import { useHomeRequests } from './useHomeRequests';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

afterEach(resetSessionState);

test.each([
  ['who has no organisation left is asked for another', [], 1],
  ['who has one again by now is not', [{ id: 'o', name: 'Cafe', role: 'admin' }], 0],
])('%s', async (_, orgs, times) => {
  void refreshOrgs();
  await answer('GET /orgs/', orgs);
  // Posted before the hook mounts, so the first run of its effect already finds the request
  // pending.
  requestOrglessOnboarding();
  const onLeftLastOrg = jest.fn();
  const inputs = { chatEnabled: true, agentEnabled: true, onSetUp: jest.fn(), onLeftLastOrg };
  const { unmount } = await renderHook(() => useHomeRequests(inputs));
  expect(onLeftLastOrg).toHaveBeenCalledTimes(times);
  await unmount();
});
