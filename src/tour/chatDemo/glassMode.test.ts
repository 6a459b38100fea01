/*
 * Checks the order in which the glass mode trusts its two sources, the query and the subscription,
 * with both replaced by mocks.
 */
import { act, renderHook } from '@testing-library/react-native';
import { reducedTransparency } from '@/platform/accessibility/reducedTransparency';
import { useGlassMode } from './glassMode';

test.each([
  ['the answer allows transparency', null, 'blur'],
  ['a change overtakes the answer', true, 'opaque'],
])('the glass starts opaque, then %s', async (_, change, mode) => {
  // The promise's resolver lands here, so the test picks the moment of the answer.
  let answer = (_reduced: boolean) => {};
  jest
    .spyOn(reducedTransparency, 'read')
    .mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const subscribe = jest.spyOn(reducedTransparency, 'subscribe').mockReturnValue(() => {});
  const { result } = await renderHook(useGlassMode);
  expect(result.current).toBe('opaque');

  await act(async () => {
    // The change comes first, so the `false` that follows must be ignored and the glass stays
    // opaque.
    if (change !== null) subscribe.mock.lastCall?.[0](change);
    answer(false);
  });
  expect(result.current).toBe(mode);
});
