/*
 * Checks that the header's back button works while a route's code isn't there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { lazyRoute } from './lazyRoute';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

// The first promise never settles, which holds the screen in its loading state; the second
// rejects, which brings up the failure state.
test.each([
  ['is still loading', () => new Promise<never>(() => {})],
  ['could not be loaded', () => Promise.reject(new Error('offline'))],
])('a route that %s has a way back', async (_, load) => {
  const Screen = lazyRoute({ load });
  const navigation = { goBack: jest.fn(), replace: jest.fn() };
  await render(<Screen params={undefined} navigation={navigation} />);
  await fireEvent.press(screen.getByTestId('push-header-back'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
