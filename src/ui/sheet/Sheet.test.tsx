/*
 * Mounts a sheet under a small parent and checks which callbacks it fires and in what order. Each
 * callback pushes a word into `heard`, and the tests compare the whole array, so a missing,
 * repeated or misplaced call fails them. Time moves only when a test advances the fake timers.
 */
import './sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { track } from '@/analytics/analytics';
import { Sheet } from './Sheet';
import type { SheetProps } from './sheetProps';

jest.mock('@/analytics/analytics', () => ({ track: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async form lets promises settle between timers, and `act` applies the state updates that
 * result.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

let heard: string[];
beforeEach(() => (heard = []));

/**
 * Given as initial metrics, so the provider draws its children without waiting for a native
 * measurement.
 */
const METRICS = {
  frame: { x: 0, y: 0, width: 402, height: 874 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
};

/** A parent that hides its sheet on `onClose`. */
function Owner({ shown = true, ...sheet }: Partial<SheetProps> & { shown?: boolean }) {
  const [closed, setClosed] = useState(false);
  return (
    <SafeAreaProvider initialMetrics={METRICS}>
      <Sheet
        card
        {...sheet}
        visible={shown && !closed}
        onOpened={() => heard.push('opened')}
        onDismissed={() => heard.push('dismissed')}
        onCloseAttempt={() => heard.push('asked')}
        onClose={() => {
          heard.push('closed');
          setClosed(true);
        }}
      >
        <Text>Content</Text>
      </Sheet>
    </SafeAreaProvider>
  );
}

async function open(sheet: Partial<SheetProps> = {}) {
  await render(<Owner {...sheet} />);
  // Runs the opening to its end, so each test starts with `opened` already heard.
  await pass(1000);
}

test('tells its owner once that it closed, and a moment later that it is gone', async () => {
  await open({ name: 'team_invite' });
  expect(track).toHaveBeenCalledWith('sheet_viewed', { sheet: 'team_invite' });
  expect(heard).toEqual(['opened']);

  await fireEvent.press(screen.getByRole('button', { name: 'Закрыть' }));
  // Also covers the short timer between `onClose` and `onDismissed`.
  await pass(1000);
  expect(heard).toEqual(['opened', 'closed', 'dismissed']);
  expect(screen.queryByText('Content')).toBeNull();
});

test('an owner that hides its sheet hears the same', async () => {
  await open();
  // Nothing is pressed here: `visible` turns false from outside, and `closed` must still be heard
  // once.
  await screen.rerender(<Owner shown={false} />);
  await pass(1000);
  expect(heard).toEqual(['opened', 'closed', 'dismissed']);
});

test('a changed sheet asks before it closes', async () => {
  await open({ dirty: true });
  await fireEvent.press(screen.getByRole('button', { name: 'Закрыть' }));
  await pass(1000);
  // No `closed` here: the question takes its place, and the content stays mounted.
  expect(heard).toEqual(['opened', 'asked']);
  expect(screen.getByText('Content')).toBeOnTheScreen();
});
