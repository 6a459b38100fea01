import { act, renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { guardUnload } from '@/platform/system/unloadGuard';
import { currentOrgId } from '@/session/orgs/orgStores';
import { keepOpenInput, useKeptInput } from './keptInput';

jest.mock('@/platform/system/unloadGuard', () => ({ guardUnload: jest.fn() }));

type Step = 'switch' | 'close' | 'saved' | 'failed' | 'sign out';

const openForm = (name = 'note') => renderHook(() => useKeptInput(name, ''));

async function opensWith(orgId: string, name?: string) {
  currentOrgId.set(orgId);
  const { result, unmount } = await openForm(name);
  await unmount();
  return result.current[0];
}

afterEach(resetSessionState);

test.each<[Step[], string]>([
  [['switch', 'close'], 'typed'],
  [['switch', 'close', 'failed'], 'typed'],
  [['close', 'switch', 'failed'], 'typed'],
  [['switch', 'close', 'saved'], ''],
  [['saved', 'switch', 'close'], ''],
  [['close', 'switch'], ''],
  [['failed', 'close'], ''],
  [['switch', 'close', 'sign out'], ''],
  [['sign out', 'close', 'failed'], ''],
])('after %j the form opens with "%s", once and nowhere else', async (steps, expected) => {
  currentOrgId.set('a');
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  const [, , settle] = result.current;
  const take: Record<Step, () => unknown> = {
    switch: () => currentOrgId.set('b'),
    close: unmount,
    saved: () => settle(true),
    failed: () => settle(false),
    'sign out': resetSessionState,
  };
  for (const step of steps) await take[step]();

  expect([await opensWith('b'), await opensWith('a', 'other')]).toEqual(['', '']);
  expect([await opensWith('a'), await opensWith('a')]).toEqual([expected, '']);
});

test('input that a push closes is kept, also after the same form was opened over it', async () => {
  currentOrgId.set('a');
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  await (await openForm()).unmount();
  keepOpenInput('no');
  await unmount();
  expect(await opensWith('a')).toBe('typed');
});

test('a browser asks before a reload only while something typed is unsaved', async () => {
  let guards = 0;
  jest.mocked(guardUnload).mockImplementation(() => {
    guards += 1;
    return () => void (guards -= 1);
  });
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  expect(guards).toBe(1);
  await act(() => {
    result.current[2](true);
    result.current[1]('');
  });
  expect(guards).toBe(0);
  await act(() => result.current[1]('more'));
  expect(guards).toBe(1);
  await unmount();
  expect(guards).toBe(0);
});
