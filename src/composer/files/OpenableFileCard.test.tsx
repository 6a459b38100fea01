/*
 * Checks how an openable card behaves while its download is pending, when it fails, and when the
 * user leaves the screen meanwhile. `prepare` returns a promise that each test settles by hand
 * through `download`, and the toast host is a mock, so both outcomes can be counted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openToastHost } from '@/ui/feedback/toast';
import { ScreenFocus } from '@/ui/navigation/screenFocus';
import { OpenableFileCard } from './OpenableFileCard';

let download: { resolve: (uri: string) => void; reject: (error: Error) => void };
/**
 * Each call replaces `download`, so the handles belong to the latest attempt.
 */
const prepare = jest.fn(
  () => new Promise<string>((resolve, reject) => (download = { resolve, reject })),
);
const present = jest.fn(async () => {});
const toast = jest.fn();

const card = (focused: boolean) => (
  <ScreenFocus value={focused}>
    <OpenableFileCard name="a.pdf" prepare={prepare} present={present} />
  </ScreenFocus>
);
const press = () => fireEvent.press(screen.getByRole('button'));

beforeAll(() => {
  jest.useFakeTimers();
  openToastHost(toast);
});
// Clears the recorded calls but keeps the implementations, which `prepare` depends on.
beforeEach(() => jest.clearAllMocks());

test('a double tap opens once, and a failure leaves the card ready for another try', async () => {
  await render(card(true));
  await press();
  // The first download is still pending here, so this press must not start a second one.
  await press();
  await act(() => download.reject(new Error('offline')));
  expect([prepare.mock.calls.length, toast.mock.calls.length]).toEqual([1, 1]);
  await press();
  await act(() => download.resolve('file:///a.pdf'));
  expect(present).toHaveBeenCalledTimes(1);
});

test.each([
  ['finishes', () => download.resolve('file:///a.pdf')],
  ['fails', () => download.reject(new Error('offline'))],
])('nothing shows when a download %s after the user has left', async (_, settle) => {
  await render(card(true));
  await press();
  await screen.rerender(card(false));
  // Coming back does not revive the old attempt: the button is enabled again before the download
  // settles, and its result is still dropped.
  await screen.rerender(card(true));
  expect(screen.getByRole('button')).toBeEnabled();
  await act(settle);
  expect([present.mock.calls, toast.mock.calls]).toEqual([[], []]);
});
