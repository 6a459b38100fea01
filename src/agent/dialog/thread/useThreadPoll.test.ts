/*
 * Runs the poll on fake timers to show that a jump of the system clock alone makes the next poll
 * reload the thread.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { createStore } from '@/lib/state/store';
import type { DialogEngine } from '../engine/dialogEngine';
import { useThreadPoll } from './useThreadPoll';

jest.mock('../../stores/assignments', () => ({ loadAssignment: async () => null }));

test('a thread is read again as soon as the phone has slept', async () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  const reload = jest.fn(async () => {});
  const engine = { reload, store: createStore({ items: [] }) } as unknown as DialogEngine;
  await renderHook(() => useThreadPoll('o', 'a', engine, true));
  // The first poll reloads; later ones see the same signature, ":0", and too little time gone by.
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(reload).toHaveBeenCalledTimes(1);
  // Timers and `performance.now()` stood still meanwhile.
  jest.setSystemTime(Date.now() + 600_000);
  // The clock moved 600 s, past the 30 s limit, so one more interval is enough.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(reload).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
