/*
 * Runs a link against an array instead of a page and checks which messages go out, and in what
 * order. It covers updates before the page is ready, a resumed start, repeated and changed inputs,
 * and a page that reports ready a second time.
 */
import type { HostMessage } from '@/lib/pages/islandProtocol';
import { settle } from '@/session/testing/heldService';
import { anAssignment } from '../testing/records';
import { islandAgent } from './islandAgents';
import { keepIslandSnapshot } from './islandHandover';
import { createIslandLink } from './islandLink';
import { islandWindowOpts } from './islandOptions';

jest.mock('@/platform/files/assetDataUri', () => ({ assetDataUri: async () => 'data:' }));

const inputs = (unread = 0) => ({
  agents: [islandAgent(anAssignment('a', { unread }))],
  opts: islandWindowOpts(0),
  live: true,
});

test('tells a page everything once it is ready, then only what changes', async () => {
  const messages: HostMessage[] = [];
  const link = createIslandLink((message) => messages.push(message));
  // Waits for the icon loading, then empties the array, so each check sees just the messages since
  // the last one.
  async function sent() {
    await settle();
    return messages
      .splice(0)
      .map((one) =>
        one.t === 'agents' ? `agents, icons: ${Object.keys(one.icons).length}` : one.t,
      );
  }
  link.update(inputs());
  expect(await sent()).toEqual([]);

  // An empty array is truthy, so it counts as a snapshot and leads to 'start'.
  keepIslandSnapshot([]);
  link.receive('{"t":"ready"}', { resume: true });
  expect(await sent()).toEqual(['opts', 'pause', 'start', 'agents, icons: 1']);

  link.update(inputs());
  link.update(inputs(1));
  expect(await sent()).toEqual(['agents, icons: 0']);

  // A new page has been told nothing and needs its icon again, but the snapshot was already taken,
  // so 'start' is missing.
  link.receive('{"t":"ready"}', { resume: true });
  expect(await sent()).toEqual(['opts', 'pause', 'agents, icons: 1']);
});
