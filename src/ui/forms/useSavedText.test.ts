/*
 * Tests `useSavedText` with saves that stay pending until a test ends them, so that typing,
 * leaving and signing out can happen while one is in flight.
 */
import { act, renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { isUnloadGuarded } from '@/platform/system/unloadGuard';
import { useSavedText } from './useSavedText';

/** An input that shows "Old name", whose saves stay in flight until the test ends them. */
async function openInput() {
  // In call order, so `accept(0)` ends the first save.
  const saves: { typed: string; end(): void }[] = [];
  const save = (typed: string) => new Promise<void>((end) => saves.push({ typed, end }));
  const hook = await renderHook(({ stored }: { stored: string }) => useSavedText(stored, save), {
    initialProps: { stored: 'Old name' },
  });
  const { result } = hook;
  return {
    ...hook,
    sent: () => saves.map(({ typed }) => typed),
    type: (text: string) => act(() => result.current.onChangeText(text)),
    /** A busy phone sends all three events before the next render. */
    enter: (text: string) =>
      act(() => {
        // All three handlers come from one render. The submit empties the draft, so the blur finds
        // nothing left and does not save again.
        const { onChangeText, onSubmitEditing, onBlur } = result.current;
        onChangeText(text);
        onSubmitEditing();
        onBlur();
      }),
    // The stored value changes before the save ends, or the input would fall back to the old text
    // in between.
    async accept(index: number) {
      await hook.rerender({ stored: saves[index]?.typed ?? '' });
      await act(async () => saves[index]?.end());
    },
  };
}

test('each text is saved once, also one that is typed during a slow save, and the old one again', async () => {
  const { result, sent, enter, accept } = await openInput();
  // The first text equals the stored name once its spaces are tidied, so it is not sent. The last
  // one is sent, because by then the input shows "Newer".
  for (const text of [' Old  name', 'New', ' Newer ', 'Old name']) await enter(text);
  expect(sent()).toEqual(['New', 'Newer', 'Old name']);
  await accept(0);
  await accept(1);
  expect(result.current.value).toBe('Old name');
  await accept(2);
  expect(result.current.value).toBe('Old name');
});

test('a browser asks before a reload until what was typed is being saved', async () => {
  const { type, result } = await openInput();
  await type('New');
  expect(isUnloadGuarded()).toBe(true);
  // The save is still pending after this: the guard covers text that has not been handed to `save`
  // yet.
  await act(() => result.current.onBlur());
  expect(isUnloadGuarded()).toBe(false);
});

test('what was typed is saved when the input goes, but not after a sign-out', async () => {
  const left = await openInput();
  await left.type('New');
  await left.unmount();
  expect(left.sent()).toEqual(['New']);

  const signedOut = await openInput();
  await signedOut.type('New');
  // Ends the session that the input was mounted in, so its cleanup skips the save.
  resetSessionState();
  await signedOut.unmount();
  expect(signedOut.sent()).toEqual([]);
});
