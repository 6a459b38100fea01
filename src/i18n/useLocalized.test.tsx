/*
 * Checks that mounted components write their text anew when the language or the service day
 * changes, though their own props stay the same.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { followServiceDay } from '@/lib/calendar/serviceDay';
import { chatDayLabel } from './dates';
import { setLocale } from './locale';
import { fmtDecimal } from './numbers';
import { useLocalized } from './useLocalized';

function Price() {
  const decimal = useLocalized(fmtDecimal);
  return <Text>{decimal(2.5)}</Text>;
}

function Day({ of }: { of: string }) {
  return <Text>{useLocalized(chatDayLabel)(of)}</Text>;
}

// Nothing renders `Price` again from outside: the new text can only come from the subscriptions
// inside `useLocalized`.
test('a mounted screen writes its figures anew in the language just chosen', async () => {
  setLocale('en');
  await render(<Price />);
  expect(screen.getByText('2.5')).toBeTruthy();
  await act(() => setLocale('ru'));
  expect(screen.getByText('2,5')).toBeTruthy();
});

// Moving the clock renders nothing by itself; `followServiceDay` has to be called after it, inside
// `act`.
test('a screen left open overnight no longer calls the old day "Today"', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 22) });
  followServiceDay();
  await setLocale('en');
  await render(<Day of="2026-12-31T21:00:00" />);
  expect(screen.getByText('Today')).toBeTruthy();
  jest.setSystemTime(new Date(2027, 0, 1, 8));
  await act(followServiceDay);
  expect(screen.getByText('Yesterday')).toBeTruthy();
  jest.useRealTimers();
});
