/*
 * Checks that a list already on screen survives a refresh or a failed one, and that any other
 * start leads to loading or error. The rows call the functions while the table is built, so each
 * test only compares a finished state.
 */
import { combineLoadStatus, failedState, refreshingState, type LoadState } from './loadState';

const readyA: LoadState = { orgId: 'a', status: 'ready' };
const errorA: LoadState = { orgId: 'a', status: 'error' };

test.each<[string, LoadState, LoadState]>([
  ['a refresh keeps what is shown', refreshingState(readyA, 'a'), readyA],
  ['a retry starts over', refreshingState(errorA, 'a'), { orgId: 'a', status: 'loading' }],
  [
    'another organisation starts over',
    refreshingState(readyA, 'b'),
    { orgId: 'b', status: 'loading' },
  ],
  ['a failed refresh keeps what is shown', failedState(readyA, 'a', true), readyA],
  ['a failure with nothing to show is an error', failedState(readyA, 'a', false), errorA],
])('%s', (_, state, expected) => expect(state).toEqual(expected));

test('several lists are ready only together, and one failure counts for all', () => {
  // `idle` has no status of its own here: anything short of all ready, without an error, counts as
  // loading.
  expect(combineLoadStatus('idle', 'ready')).toBe('loading');
  expect(combineLoadStatus('ready', 'ready')).toBe('ready');
  expect(combineLoadStatus('loading', 'error')).toBe('error');
});
