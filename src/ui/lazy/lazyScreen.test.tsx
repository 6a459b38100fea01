/*
 * Tests how lazily loaded screens and sheets recover, both from an import that fails and from
 * content that throws while it renders. A screen offers another try in its place; a sheet reports
 * to its owner, who closes it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setLocale } from '@/i18n/locale';
import { lazyScreen } from './lazyScreen';
import { lazySheet } from './lazySheet';

beforeEach(() => {
  jest.useFakeTimers();
  // The promise is returned so that Jest waits for the locale: the tests look for English texts.
  return setLocale('en');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['on a tap', () => fireEvent.press(screen.getByText('Try again'))],
  ['by itself', () => act(() => jest.advanceTimersByTimeAsync(2_000))],
])('a screen that could not be fetched says so, and is fetched again %s', async (_, retry) => {
  // Fails once and then succeeds, so the content can appear only after a second call.
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>here</Text> });
  const Screen = lazyScreen(load);
  await render(<Screen />);
  expect(screen.getByText('Couldn’t open this screen')).toBeTruthy();
  await retry();
  expect(screen.getByText('here')).toBeTruthy();
});

/**
 * The import works but its component throws until `mend` is called. React logs such errors, hence
 * the silenced console; `afterEach` restores it.
 */
function brokenUntilMended() {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let broken = true;
  function Content() {
    if (broken) throw new Error('bad field');
    return <Text>here</Text>;
  }
  return { load: async () => ({ default: Content }), mend: () => (broken = false) };
}

test('a screen that throws keeps its frame, and can be tried again', async () => {
  const { load, mend } = brokenUntilMended();
  const Screen = lazyScreen(load, null, {
    frame: (state) => (
      <>
        <Text>back</Text>
        {state}
      </>
    ),
  });
  await render(<Screen />);
  expect(screen.getByText('back')).toBeTruthy();
  mend();
  await fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('here')).toBeTruthy();
});

test('a sheet that throws is closed, and opens the next time', async () => {
  const { load, mend } = brokenUntilMended();
  const Sheet = lazySheet(load);
  const onMissing = jest.fn();
  await render(<Sheet wanted onMissing={onMissing} />);
  // Plays the owner's part, which answers `onMissing` by no longer wanting the sheet. The count
  // after it shows that closing does not report again.
  await screen.rerender(<Sheet wanted={false} onMissing={onMissing} />);
  expect(onMissing).toHaveBeenCalledTimes(1);
  mend();
  await screen.rerender(<Sheet wanted onMissing={onMissing} />);
  expect(screen.getByText('here')).toBeTruthy();
});
