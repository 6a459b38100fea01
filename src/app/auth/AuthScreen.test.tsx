/*
 * Drives the real sign-in screen against a held service, where a request stays open until the test
 * answers or refuses it. That lets a test look at the screen between a request and its reply, and
 * settle replies after the user has moved on. Timers are faked, and elements are found by their
 * English labels.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { setLocale } from '@/i18n/locale';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import AuthScreen from './AuthScreen';

// The client is replaced by the same module that this test imports, so answer and refuse settle
// the requests that the screen makes.
jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

const REQUEST = 'POST /auth/code/request';
const VERIFY = 'POST /auth/code/verify';
const onDone = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  forgetRequests();
  onDone.mockClear();
  setLocale('en');
});
afterEach(() => jest.useRealTimers());

const METRICS = {
  frame: { x: 0, y: 0, width: 402, height: 874 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

function open() {
  return render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <AuthScreen onDone={onDone} />
    </SafeAreaProvider>,
  );
}

async function submit(email: string) {
  await fireEvent.changeText(screen.getByLabelText('Email'), email);
  await fireEvent.press(screen.getByRole('button', { name: 'Send code' }));
}

test('a code is asked for each address, and the wait of one is not that of another', async () => {
  await open();
  await submit('one@cafe.example');
  await fireEvent.press(screen.getByText('Change email'));
  // The spaces around the address must not reach the request.
  await submit(' two@cafe.example ');
  expect(await sent()).toEqual([
    [REQUEST, { email: 'one@cafe.example' }],
    [REQUEST, { email: 'two@cafe.example' }],
  ]);
  // This reply belongs to the address that was left, so its 60 seconds must not start a countdown
  // for the second one. The next reply is for the current address and does.
  await act(() => answer(REQUEST, { cooldown_seconds: 60 }));
  expect(screen.getByText('Resend code')).toBeOnTheScreen();
  await act(() => answer(REQUEST, { cooldown_seconds: 30 }));
  expect(screen.getByText('Resend code in 30s')).toBeOnTheScreen();
});

test('a pasted code is checked once; after a refusal the next digit begins another', async () => {
  await open();
  await submit('me@cafe.example');
  await sent();
  const input = screen.getByLabelText('Code from email');
  // The separators are dropped, which leaves six digits and starts a check. The seventh digit
  // typed after it must not start a second one.
  await fireEvent.changeText(input, '12-34-56');
  await fireEvent.changeText(input, '1234567');
  expect(await sent()).toEqual([[VERIFY, { email: 'me@cafe.example', code: '123456' }]]);

  await act(() => refuse(VERIFY, 'AUTH_CODE_INVALID'));
  expect(screen.getByText('That code isn’t right. Try again')).toBeOnTheScreen();
  // The field still holds the refused 123456 when 9 is typed. Only the new digit is kept, and one
  // digit is too short to send.
  await fireEvent.changeText(input, '1234569');
  expect(input.props.value).toBe('9');
  expect(await sent()).toEqual([]);

  await fireEvent.changeText(input, '987654');
  await act(() =>
    answer(VERIFY, { tokens: { access_token: 'a', refresh_token: 'r' }, has_orgs: true }),
  );
  // Moves the fake clock on, so that a delay between the accepted code and onDone has passed.
  await act(async () => jest.advanceTimersByTime(600));
  expect(onDone).toHaveBeenCalledWith(true);
});

test('nobody signs in without the consent', async () => {
  await open();
  // The box is ticked at first, so this press withdraws the consent and the later one gives it
  // back.
  await fireEvent.press(screen.getByRole('checkbox'));
  await submit('me@cafe.example');
  await fireEvent.press(screen.getByRole('button', { name: 'Sign in with Telegram' }));
  expect(await sent()).toEqual([]);
  await fireEvent.press(screen.getByRole('checkbox'));
  await fireEvent.press(screen.getByRole('button', { name: 'Sign in with Telegram' }));
  expect(await sent()).toEqual([['POST /auth/telegram/start', undefined]]);
});
