/*
 * Pins down who is notified while a store's listeners change during a `set`, and when a JSON-equal
 * value is ignored.
 */
import { createStore } from './store';

test('a listener removed by an earlier one is not called, one that joins is', () => {
  const store = createStore(0);
  const calls: string[] = [];
  const leaveLate: { leave?: () => void } = {};
  store.subscribe(() => {
    calls.push('first');
    leaveLate.leave?.();
    store.subscribe(joined);
  });
  // The first listener names this before it is declared, which works because that listener runs
  // only at `set` below.
  const joined = () => void calls.push('joined');
  leaveLate.leave = store.subscribe(() => calls.push('removed'));
  store.set(1);
  expect(calls).toEqual(['first', 'joined']);
});

test('an equal value keeps the old object and tells nobody', () => {
  const old = { a: 1, b: [2] };
  const store = createStore<object>(old);
  const listener = jest.fn();
  store.subscribe(listener);
  store.setIfChanged({ a: 1, b: [2] });
  expect(store.get()).toBe(old);
  expect(listener).not.toHaveBeenCalled();
  // The same fields in another order give a different JSON text, so this counts as a change.
  store.setIfChanged({ b: [2], a: 1 });
  expect(listener).toHaveBeenCalledTimes(1);
});
