/*
 * Checks when collapsible content is mounted and when it is hidden, with fake timers moving the
 * animations along. Layout events are fired by hand, because the body waits for a measured height
 * before it opens.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Collapsible } from './Collapsible';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Finds hidden content too, so null here means unmounted.
 */
const content = () => screen.queryByText('All of it', { includeHiddenElements: true });

function block(open: boolean, preload = false) {
  return (
    <Collapsible open={open} preload={preload} surface="#FFFFFF">
      <Text>All of it</Text>
    </Collapsible>
  );
}

async function layOut(height: number) {
  const measured = content()?.parent;
  if (!measured) throw new Error('Nothing to lay out');
  await fireEvent(measured, 'layout', { nativeEvent: { layout: { height } } });
}

test('content stays until it has closed, and through a change of mind', async () => {
  await render(block(false));
  expect(content()).toBeNull();

  // At 400 high, opening takes 220 + 400 / 4 = 320 ms and is over after 400. The close is then
  // interrupted after 100 ms, and its end must not unmount the reopened content.
  await screen.rerender(block(true));
  await layOut(400);
  await pass(400);
  await screen.rerender(block(false));
  await pass(100);
  await screen.rerender(block(true));
  await pass(1000);
  expect(content()).not.toBeNull();

  await screen.rerender(block(false));
  await pass(100);
  expect(content()).not.toBeNull();
  await pass(1000);
  expect(content()).toBeNull();
});

test('preloaded content is there but hidden until it opens', async () => {
  await render(block(false, true));
  await layOut(400);
  // This query skips hidden content, unlike the helper above.
  expect(screen.queryByText('All of it')).toBeNull();
  await screen.rerender(block(true, true));
  expect(screen.queryByText('All of it')).not.toBeNull();
  await screen.rerender(block(false, true));
  // Long enough for the close to end, after which preloaded content stays mounted.
  await pass(1000);
  expect(content()).not.toBeNull();
});
