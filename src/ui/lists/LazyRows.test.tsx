import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { createStore } from '@/lib/state/store';
import { LazyRows } from './LazyRows';
import { ScrollTopContext } from './scrollTop';

const ROW_HEIGHT = 50;

test('a long list keeps its height while its rows mount bit by bit, as the view comes near them', async () => {
  jest.useFakeTimers();
  const scrollTop = createStore(0);
  const mounted = () => screen.queryAllByText('row').length;
  const room = () => StyleSheet.flatten(screen.root?.props.style).paddingBottom;
  Object.assign((View as unknown as { prototype: object }).prototype, {
    getBoundingClientRect: () => ({
      top: -scrollTop.get(),
      height: mounted() * ROW_HEIGHT + room(),
    }),
  });
  const rows = (total: number) => (
    <ScrollTopContext value={scrollTop}>
      <LazyRows>
        {Array.from({ length: total }, (_, index) => (
          <Text key={index}>row</Text>
        ))}
      </LazyRows>
    </ScrollTopContext>
  );
  async function settle() {
    for (let frame = 0; frame < 60; frame += 1) await act(async () => jest.advanceTimersByTime(20));
    expect(mounted() * ROW_HEIGHT + room()).toBe(500 * ROW_HEIGHT);
    return mounted();
  }

  const { rerender } = await render(rows(16));
  expect(mounted()).toBe(16);

  await rerender(rows(500));
  expect([mounted(), room()]).toEqual([16, 484 * ROW_HEIGHT]);
  const near = await settle();
  expect(near).toBeLessThan(120);

  await act(async () => scrollTop.set(5000));
  expect(await settle()).toBe(near + 100);

  // A search that finds little, and is cleared.
  await rerender(rows(3));
  expect([mounted(), room()]).toEqual([3, 0]);
  await rerender(rows(500));
  expect(mounted()).toBe(16);
});
