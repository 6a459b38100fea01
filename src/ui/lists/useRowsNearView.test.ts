import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { createStore } from '@/lib/state/store';
import { useRowsNearView } from './useRowsNearView';

test('a block far from the view keeps only its height, and mounts again bit by bit', async () => {
  jest.useFakeTimers();
  const scrollTop = createStore(0);
  const { result } = await renderHook(() => useRowsNearView(6, scrollTop));
  const layout = { x: 0, y: 1000, width: 400, height: 500 };
  result.current.onLayout({ nativeEvent: { layout } } as LayoutChangeEvent);
  const scroll = (to: number) => act(async () => scrollTop.set(to));
  const shown = () => [result.current.rows, result.current.height];

  await scroll(6000);
  expect(shown()).toEqual([6, undefined]);
  await scroll(7000);
  expect(shown()).toEqual([0, 500]);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual([0, 500]);
  await scroll(6000);
  expect(shown()).toEqual([2, 500]);
  for (const expected of [
    [4, 500],
    [6, undefined],
  ]) {
    await act(async () => jest.advanceTimersByTime(1000));
    expect(shown()).toEqual(expected);
  }
});
