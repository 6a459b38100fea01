/*
 * Runs forms through organisation switches, closings, save results, sign-outs and app ends, then
 * opens them again to see what input returns. Input can survive in session memory or in storage,
 * and the helpers clear one or both. Organisations 'a' and 'b' show that input stays where it was
 * typed.
 */
import { act, renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { isUnloadGuarded } from '@/platform/system/unloadGuard';
import { currentOrgId } from '@/session/orgs/orgStores';
import { keepOpenInput, useKeptInput } from './keptInput';
import { loadInput } from './storedInput';

type Step = 'switch' | 'close' | 'saved' | 'failed' | 'sign out' | 'end the app';

const openForm = (name = 'note') => renderHook(() => useKeptInput(name, ''));

/**
 * Opens a form in the organisation, waits for the stored input, closes the form and returns the
 * value it last showed. The unmount counts as closing by hand, so whatever was waiting is used up.
 */
async function opensWith(orgId: string, name?: string) {
  currentOrgId.set(orgId);
  const { result, unmount } = await openForm(name);
  await act(() => loadInput());
  await unmount();
  return result.current[0];
}

async function signOut() {
  resetSessionState();
  await removeSessionValues();
}
// Memory and storage outlive a test, so both are emptied after each one.
afterEach(signOut);

/** Leaves nothing but storage. */
async function endApp(unmount: () => Promise<void>) {
  // The reset must come first: the form then no longer belongs to the session, and its unmount
  // leaves the stored input alone instead of clearing it like a normal close.
  resetSessionState();
  await unmount();
}

// The order of steps matters. A save that fails after the close brings the input back, even when
// the organisation has changed in between, because the form's key was fixed when it mounted. A
// failure while the form is still open does not outlast a close by hand.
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
  [['end the app'], 'typed'],
  [['failed', 'end the app'], 'typed'],
  [['switch', 'close', 'end the app'], 'typed'],
  [['saved', 'end the app'], ''],
  [['close', 'end the app'], ''],
])('after %j the form opens with "%s", once and nowhere else', async (steps, expected) => {
  currentOrgId.set('a');
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  // Taken from the render that holds 'typed', as a save handler would, so it can still report
  // after the form has closed.
  const [, , settle] = result.current;
  const take: Record<Step, () => unknown> = {
    switch: () => currentOrgId.set('b'),
    close: unmount,
    saved: () => act(() => settle(true)),
    failed: () => act(() => settle(false)),
    'sign out': signOut,
    'end the app': () => endApp(unmount),
  };
  for (const step of steps) await take[step]();

  // The wrong organisation and the wrong form come first, to show that they neither get the input
  // nor use it up.
  expect([await opensWith('b'), await opensWith('a', 'other')]).toEqual(['', '']);
  // The first opening takes the input and closes by hand, so the second finds nothing.
  expect([await opensWith('a'), await opensWith('a')]).toEqual([expected, '']);
});

test('input that a push closes is kept, also after the same form was opened over it', async () => {
  currentOrgId.set('a');
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  // Closing the second form must not take the first one out of the set of open forms.
  await (await openForm()).unmount();
  // Names match by their beginning, so 'no' reaches the form 'note'.
  keepOpenInput('no');
  await unmount();
  expect(await opensWith('a')).toBe('typed');
});

test('after the app has ended, a form whose fields an update has added to gets what can be read again', async () => {
  const open = (initial: object) => renderHook(() => useKeptInput('source', initial));
  const typed = {
    login: 'api',
    keys: new Map([['server', 'pos.example.com']]),
    logo: { uri: 'file:///logo.png', base64: 'AAAA' },
  };
  const { result, unmount } = await open({ login: '', keys: new Map(), logo: null });
  await act(() => result.current[1](typed));
  await endApp(unmount);
  const again = await open({ login: '', keys: new Map(), logo: null, port: '5432' });
  await act(() => loadInput());
  // The new port field gets its initial value and the map survives, while the picked logo falls
  // back to null.
  expect(again.result.current[0]).toEqual({ ...typed, logo: null, port: '5432' });
});

test('a password in an address is never stored', async () => {
  const { result } = await renderHook(() => useKeptInput('source', { host: '', port: '' }));
  await act(() => result.current[1]({ host: 'postgres://me:hidden@db/sales', port: '5432' }));
  await loadInput();
  const stored = await Promise.all((await keyValueStore.keys()).map(keyValueStore.get));
  // Finding the port proves that something was stored, so the next check can't pass on empty
  // storage.
  expect(stored.join()).toContain('5432');
  expect(stored.join()).not.toContain('hidden');
});

test('forgotten input is gone after a week, whatever was typed elsewhere since', async () => {
  const now = jest.spyOn(Date, 'now');
  const leave = async (name: string) => {
    currentOrgId.set('a');
    const { result, unmount } = await openForm(name);
    await act(() => loadInput());
    await act(() => result.current[1]('typed'));
    await endApp(unmount);
  };
  // Typing into 'new' on day 6 must not renew 'old'. On day 8 the two are eight and two days old,
  // so just 'new' is left.
  now.mockReturnValue(0);
  await leave('old');
  now.mockReturnValue(6 * 86_400_000);
  await leave('new');
  now.mockReturnValue(8 * 86_400_000);
  expect([await opensWith('a', 'old'), await opensWith('a', 'new')]).toEqual(['', 'typed']);
  now.mockRestore();
});

test('a name that a colleague changes meanwhile is shown until something else is typed', async () => {
  const { result, rerender } = await renderHook(
    ({ name }: { name: string }) => useKeptInput('name', name),
    { initialProps: { name: 'Cafe' } },
  );
  // Nothing has been typed yet, so the form follows the changed initial value.
  await rerender({ name: 'Bar' });
  expect(result.current[0]).toBe('Bar');
  await act(() => result.current[1]('Bistro'));
  await rerender({ name: 'Pub' });
  expect(result.current[0]).toBe('Bistro');
});

test('what is typed while the stored input is still being read stays', async () => {
  currentOrgId.set('a');
  const reading = Promise.withResolvers<null>();
  const get = jest.spyOn(keyValueStore, 'get').mockReturnValue(reading.promise);
  const { result } = await openForm();
  // Typing and the end of the read share one act, so the stored value arrives before a render has
  // shown the typed one.
  await act(async () => {
    result.current[1]('typed');
    reading.resolve(null);
    await loadInput();
  });
  get.mockRestore();
  expect(result.current[0]).toBe('typed');
});

test('a browser asks before a reload only while something typed is unsaved', async () => {
  const { result, unmount } = await openForm();
  await act(() => result.current[1]('typed'));
  expect(isUnloadGuarded()).toBe(true);
  // Emptying the form right after a save returns it to its initial value, which is no unsaved
  // input.
  await act(() => {
    result.current[2](true);
    result.current[1]('');
  });
  expect(isUnloadGuarded()).toBe(false);
  await act(() => result.current[1]('more'));
  expect(isUnloadGuarded()).toBe(true);
  await act(() => result.current[1](''));
  expect(isUnloadGuarded()).toBe(false);
  await act(() => result.current[1]('more'));
  // Closing the form lifts the guard even though 'more' was never saved.
  await unmount();
  expect(isUnloadGuarded()).toBe(false);
});
