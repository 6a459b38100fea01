/*
 * Checks when `useAppKeyboard` drops the keyboard's height to zero: on leaving the foreground, or
 * on becoming active with no keyboard visible.
 */
import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { isKeyboardVisible } from '@/platform/input/animatedKeyboard';
import { useAppKeyboard } from './useAppKeyboard';

jest.mock('@/platform/input/animatedKeyboard', () => ({
  ...jest.requireActual('@/platform/input/animatedKeyboard'),
  isKeyboardVisible: jest.fn(),
}));

test.each([
  ['background', true, 0],
  ['inactive', true, 0],
  ['active', false, 0],
  ['active', true, 300],
] as const)('the app turns %s (keyboard visible: %s)', async (state, visible, height) => {
  // Keeps the hook's listener within reach of the test. The result needs a `remove`, which the
  // hook calls when it unmounts.
  const subscribe = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  const { result } = await renderHook(useAppKeyboard);
  result.current.height.set(300);
  jest.mocked(isKeyboardVisible).mockReturnValue(visible);
  subscribe.mock.lastCall?.[1](state);
  expect(result.current.height.get()).toBe(height);
});
