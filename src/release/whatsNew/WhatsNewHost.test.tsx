/*
 * Checks who gets the release tour when a session ends while it is open and somebody signs in
 * afterwards. The real state module and host run together; storage, the agents flag and the screen
 * itself are mocked.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { getMe, setMe } from '@/session/me';
import { closeWhatsNew, prepareWhatsNew, useWhatsNew } from './whatsNew';
import { WhatsNewHost } from './WhatsNewHost';

/**
 * More than four months before the release moment, so the host treats the account as one that knew
 * the app before.
 */
const OLD = '2026-07-05T00:00:00Z';
let mockTabEnabled = true;

jest.mock('expo-application', () => ({ nativeBuildVersion: '14' }));
jest.mock('@/session/agentSection', () => ({
  useAgentSection: () => ({ tabEnabled: mockTabEnabled }),
}));
jest.mock('@/ui/lazy/lazyScreen', () => ({ lazyScreen: () => () => null }));
jest.mock('@/platform/storage/persisted', () => ({
  createPersisted: () => ({ load: async () => ({}), set: async () => {} }),
}));

async function signIn(createdAt: string | null, tabEnabled: boolean) {
  mockTabEnabled = tabEnabled;
  await act(() => setMe({ ...getMe(), createdAt }));
  return render(<WhatsNewHost />);
}

test.each([
  ['an old account', OLD, true, { pending: true, open: true }],
  ['a newcomer', '2026-11-23T22:40:00Z', true, { pending: false, open: false }],
  ['an account not loaded yet', null, true, { pending: true, open: false }],
  ['someone without agents', OLD, false, { pending: true, open: false }],
])('after a session lost mid-tour, %s signs in', async (_, createdAt, tabEnabled, expected) => {
  // The state lives in the module and carries over between rows, so each row clears it first. The
  // empty stored record then makes the release pending again.
  closeWhatsNew();
  await prepareWhatsNew(true);
  const { result } = await renderHook(useWhatsNew);
  const first = await signIn(OLD, true);
  expect(result.current.open).toBe(true);
  await first.unmount();
  // The reset keeps pending but drops open, which leaves the decision to the host once the next
  // account is known.
  await act(resetSessionState);

  await signIn(createdAt, tabEnabled);
  expect(result.current).toMatchObject(expected);
});
