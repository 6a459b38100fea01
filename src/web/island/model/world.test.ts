/*
 * Checks that a snapshot taken in one world can be carried on in another, as happens when the user
 * changes page. The first world plays a run whose end has not been reported yet; the second
 * receives the agent's newer state, restores the snapshot and plays on.
 */
import type { IslandAgent } from '../../../lib/pages/islandProtocol';
import { createWorld, spotOf, type World } from './world';

const agent = (state: IslandAgent['state'], outputs: string[] = []): IslandAgent => ({
  id: 'a',
  name: 'A',
  short: 'A',
  color: ['#000', '#000'],
  icon: 'i0',
  kind: 'schedule',
  state,
  unread: state === 'new' ? 1 : 0,
  nextAt: null,
  outputs,
  people: 1,
  what: '',
  wake: '',
  broken: '',
});

/** The places that the agent visits within a minute. */
function visited(world: World) {
  // 120 ticks of 0.5 make 60 scene seconds. The Set keeps each spot once, in order of first visit,
  // so the expected arrays check the order too.
  const spots = Array.from({ length: 120 }, () => {
    world.tick(0.5);
    return world.agents().map(spotOf).join();
  });
  return [...new Set(spots)];
}

test.each([
  ['new', ['tool:deck', 'post', 'hammocks']],
  ['wait', ['work', 'hammocks']],
  ['off', ['rest']],
] as const)(
  'a run waits at its last tool until it ends as "%s", also on another page',
  (state, after) => {
    const first = createWorld(() => {});
    first.update([agent('wait')]);
    first.update([agent('run', ['chart', 'deck'])]);
    expect(visited(first)).toEqual(['src:data', 'work', 'tool:chart', 'tool:deck']);

    const second = createWorld(() => {});
    // The agent must be there before restore, which skips ids it can't find.
    second.update([agent(state)]);
    second.restore(JSON.parse(JSON.stringify(first.snapshot())));
    expect(visited(second)).toEqual(after);
  },
);
