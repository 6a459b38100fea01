import { act, renderHook } from '@testing-library/react-native';
import { guardUnload } from '@/platform/system/unloadGuard';
import { useEmailChange } from './useEmailChange';

jest.mock('@/platform/system/unloadGuard', () => ({ guardUnload: jest.fn() }));

test('an address that was typed and discarded holds back no reload', async () => {
  const release = jest.fn();
  jest.mocked(guardUnload).mockReturnValue(release);
  const steps = { onCodeSent: jest.fn(), onChanged: jest.fn() };
  const { result, rerender } = await renderHook(
    (isOpen: boolean) => useEmailChange({ ...steps, isOpen }),
    { initialProps: true },
  );
  await act(() => result.current.setTyped('new@mindal.example'));
  expect(release).not.toHaveBeenCalled();
  // The sheet's form stays mounted until its next opening.
  await rerender(false);
  expect(release).toHaveBeenCalled();
});
