/*
 * Checks how a return to the foreground merges the newest page into the pages already loaded.
 */
import { act, renderHook } from '@testing-library/react-native';
import { activity } from '@/api/organisation/activity';
import { openApp } from '@/ui/timing/appState.testing';
import { useMemberActivity } from './useMemberActivity';

jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

/**
 * Hours are local both here and in the assertion, so the time zone doesn't matter. Events hours
 * apart exceed the session gap, so each becomes its own session.
 */
const page = (hours: number[], next_before: string | null = null) => ({
  items: hours.map((hour) => ({
    id: `${hour}`,
    kind: 'app_open',
    occurred_at: new Date(2026, 6, 28, hour).toISOString(),
    subject_name: null,
    meta: null,
  })),
  next_before,
});

test.each([
  ['joins what is new to the pages that were loaded', [20, 16, 12], [20, 16, 12, 8, 4]],
  ['starts over where events between them are missing', [23, 20], [23, 20]],
])('a return to the client %s', async (_, newest, shown) => {
  // Replies in order of use: first load, older page, return. The repeated 8 must show once.
  // Afterwards 12 is the newest loaded event: [20, 16, 12] contains it and is joined, [23, 20]
  // doesn't and replaces everything.
  jest
    .spyOn(activity, 'ofMember')
    .mockResolvedValueOnce(page([12, 8], 'older'))
    .mockResolvedValueOnce(page([8, 4]))
    .mockResolvedValueOnce(page(newest, 'older'));
  const comeBack = openApp();
  const { result } = await renderHook(() => useMemberActivity('o', 'u'));
  await act(async () => result.current.loadMore());
  await comeBack();
  expect(result.current.sessions.map(({ start }) => new Date(start).getHours())).toEqual(shown);
});
