/*
 * Checks that a typed address guards against a reload while the sheet is open, and stops doing so
 * once it closes.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isUnloadGuarded } from '@/platform/system/unloadGuard';
import { useEmailChange } from './useEmailChange';

test('an address that was typed and discarded holds back no reload', async () => {
  const steps = { onCodeSent: jest.fn(), onChanged: jest.fn() };
  const { result, rerender } = await renderHook(
    (isOpen: boolean) => useEmailChange({ ...steps, isOpen }),
    { initialProps: true },
  );
  await act(() => result.current.setTyped('new@mindal.example'));
  // Asserted first, so that the later false proves a release and not a guard that was never set.
  expect(isUnloadGuarded()).toBe(true);
  // The sheet's form stays mounted until its next opening.
  await rerender(false);
  expect(isUnloadGuarded()).toBe(false);
});
