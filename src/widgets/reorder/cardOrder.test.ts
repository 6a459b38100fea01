/*
 * Tests the visible card order through removals, drags and single steps. Each setUp builds its own
 * order and a removal promise that the test settles itself, so the caller's list can change
 * between the optimistic removal and its outcome.
 */
import { createCardOrder } from './cardOrder';

/**
 * One card for each character, as new objects on every call, so a refresh with the same ids still
 * counts as a changed list.
 */
const cards = (ids: string) => [...ids].map((id) => ({ id }));
const card = (id: string) => ({ id });

function setUp(ids = 'abcd') {
  const order = createCardOrder(cards(ids));
  // Returns the joined ids, so that the mock's results hold each reported order as a string such
  // as 'abcd'.
  const onOrderChange = jest.fn((reported: string[]) => reported.join(''));
  /** Resolved by the test. */
  const answer = Promise.withResolvers<boolean>();
  return {
    order,
    answer,
    reported: () => onOrderChange.mock.results.map(({ value }) => value as string),
    shown: () =>
      order.shown
        .get()
        .map(({ id }) => id)
        .join(''),
    remove: (id: string, confirm?: () => Promise<boolean>) =>
      order.remove(card(id), {
        confirm,
        remove: () => answer.promise,
        onRemoving: jest.fn(),
        onOrderChange,
      }),
  };
}

describe('a removal that fails', () => {
  test('puts the card back at its old place and reports that order', async () => {
    const { order, remove, answer, shown, reported } = setUp();
    const removed = remove('c');
    // Without a confirm step, remove runs synchronously up to its first await, so the card is
    // already hidden here.
    expect(shown()).toBe('abd');
    // Another refresh in the meantime must not bring it back early.
    order.follow(cards('abcd'));
    expect(shown()).toBe('abd');

    // A rejection counts as false. The card's index, 2, was noted before it was hidden, so it
    // returns between b and d.
    answer.reject(new Error('offline'));
    expect(await removed).toBe(false);
    expect(shown()).toBe('abcd');
    expect(reported()).toEqual(['abcd']);
    expect(order.removing.get()).toBe(false);
  });

  test('puts it at the end of a list that has become shorter', async () => {
    const { order, remove, answer, shown, reported } = setUp();
    const removed = remove('d');
    // Only 'a' is visible now, while the noted index is 3; the insertion clamps to the end of the
    // list.
    order.follow(cards('ad'));
    answer.resolve(false);
    await removed;
    expect(shown()).toBe('ad');
    expect(reported()).toEqual(['ad']);
  });

  test('adds nothing where the caller has the card back already', async () => {
    const { order, remove, answer, shown, reported } = setUp();
    const removed = remove('a');
    // A list without the card ends its hiding, so the next one shows it again. The failed removal
    // then finds it present and reports nothing.
    order.follow(cards('bcd'));
    order.follow(cards('bcda'));
    answer.resolve(false);
    await removed;
    expect(shown()).toBe('bcda');
    expect(reported()).toEqual([]);
  });
});

test('a removed card stays away until the caller has lost it too', async () => {
  const { order, remove, answer, shown } = setUp();
  const removed = remove('b');
  answer.resolve(true);
  expect(await removed).toBe(true);
  order.follow(cards('abcd'));
  expect(shown()).toBe('acd');
  // Only a list that lacks b clears its id from the removed set; after that, b may be added again.
  order.follow(cards('acd'));
  order.follow(cards('abcd'));
  expect(shown()).toBe('abcd');
});

test('nothing is removed without a yes, nor beside another removal', async () => {
  const { remove, shown } = setUp();
  expect(await remove('a', () => Promise.resolve(false))).toBe(false);
  expect(await remove('a', () => Promise.reject(new Error('gone')))).toBe(false);
  // Left pending on purpose, so the removal of b is refused. That this one starts at all shows
  // that a declined or rejected confirm releases the lock.
  void remove('a');
  expect(await remove('b')).toBe(false);
  expect(shown()).toBe('bcd');
});

test('what the caller changes during a drag shows after the drop', () => {
  const { order, shown } = setUp();
  order.beginDrag();
  order.follow(cards('xabd'));
  expect(shown()).toBe('abcd');
  // Moving a from 0 to 3 gives bcda; c has left the caller's list and is dropped, and the new x
  // goes last.
  expect(order.drop(0, 3)?.join('')).toBe('bdax');
  expect(shown()).toBe('bdax');
});

test('a card dropped where it was makes no new order', () => {
  const { order } = setUp();
  order.beginDrag();
  expect(order.drop(2, 2)).toBeNull();
});

test.each([
  ['a', -1, null],
  ['a', 1, 'bacd'],
  ['d', -1, 'abdc'],
  ['d', 1, null],
  ['x', 1, null],
] as const)('%s goes by %d', (id, step, expected) => {
  expect(setUp().order.step(card(id), step)?.join('') ?? null).toBe(expected);
});
