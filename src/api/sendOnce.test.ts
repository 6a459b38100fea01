/*
 * Checks that `sendOnce` makes one link per wish, even when replies are lost. `linkService` plays
 * the service: each `send` uses up the next outcome, while `look` lists the links or fails when
 * `down.look` is set. `create` gives the id of the link or the code of the error.
 */
import { ApiError } from './errors';
import { sendOnce } from './sendOnce';
import { clearTokens } from './tokens';

type Link = { id: string; label: string };
type Outcome = 'answered' | 'unanswered' | 'never arrived' | 'refused';

/** A service whose links are made one after another, each request with the next outcome. */
function linkService(...outcomes: Outcome[]) {
  // It has the label that the tests ask for, so the label alone can't tell a new link from an
  // earlier one.
  const links: Link[] = [{ id: 'old', label: 'Timur' }];
  const down = { look: false };
  async function look() {
    if (down.look) throw new ApiError('NETWORK', '');
    // A copy, so that links added later don't slip into the list read before the first try.
    return [...links];
  }
  async function send() {
    const outcome = outcomes.shift();
    if (outcome === 'refused') throw new ApiError('FORBIDDEN', '', null, 403);
    if (outcome === 'never arrived') throw new ApiError('NETWORK', '');
    // "old" takes the first place, so the first link made is "link 1".
    const link = { id: `link ${links.length}`, label: 'Timur' };
    links.push(link);
    // Thrown after the link was added: it exists, but the caller isn't told.
    if (outcome === 'unanswered') throw new ApiError('TIMEOUT', '');
    return link;
  }
  /** `purpose` is asked for, but no link tells it. */
  const create = (purpose = 'work', seen?: Link[]) =>
    sendOnce({
      kind: 'link',
      key: ['Timur', purpose],
      seen,
      look,
      send,
      find: (added) => added.find(({ label }) => label === 'Timur'),
    }).then(
      ({ id }) => id,
      ({ code }: ApiError) => code,
    );
  return { create, links, down };
}

// What `sendOnce` remembers is kept by session. Ending it lets each test use "link 1" afresh.
afterEach(() => clearTokens());

// The last column counts "old" too.
test.each<[string, Outcome[], string[], number]>([
  ['carried out, but unanswered', ['unanswered'], ['link 1'], 2],
  ['never carried out, then tried again', ['never arrived', 'answered'], ['NETWORK', 'link 1'], 2],
  ['refused', ['refused', 'answered'], ['FORBIDDEN', 'link 1'], 2],
  ['wanted twice', ['answered', 'answered'], ['link 1', 'link 2'], 3],
])('a link that is %s', async (_, outcomes, results, total) => {
  const { create, links } = linkService(...outcomes);
  // One after another, as equal requests at the same time would be joined.
  for (const result of results) expect(await create()).toBe(result);
  expect(links).toHaveLength(total);
});

describe('a link that was made unanswered, without any connection after the loss,', () => {
  async function loseLink() {
    const service = linkService('unanswered', 'answered');
    const first = service.create();
    await Promise.resolve();
    // The list from before the request is already read, so just the looks after the lost reply
    // fail.
    service.down.look = true;
    expect(await first).toBe('TIMEOUT');
    // The retry can't look, so it fails without sending; the outcome "answered" stays for the next
    // try.
    expect(await service.create()).toBe('NETWORK');
    service.down.look = false;
    return service;
  }

  test('is found by the next try', async () => {
    const { create, links } = await loseLink();
    expect(await create()).toBe('link 1');
    expect(links).toHaveLength(2);
  });

  test('is no longer taken for one that is asked for a good while later', async () => {
    jest.useFakeTimers({ now: 0 });
    const { create } = await loseLink();
    // Six minutes exceed the five of `RETRY_MS`, so "link 1" is now read as an earlier record and
    // a new one is sent.
    jest.advanceTimersByTime(6 * 60_000);
    expect(await create()).toBe('link 2');
    jest.useRealTimers();
  });

  test('is not taken for another one, asked for by someone who has seen it', async () => {
    const { create, links } = await loseLink();
    expect(await create('work', [...links])).toBe('link 2');
  });
});

test('what one request has made is never taken for the work of another', async () => {
  const { create } = linkService('never arrived', 'answered', 'answered');
  expect(await create()).toBe('NETWORK');
  expect(await create('holidays')).toBe('link 1');
  // "link 1" is new since the first try and has the right label, but `results` knows it as the
  // work of the "holidays" request.
  expect(await create()).toBe('link 2');
});

test('a second press joins the request under way', async () => {
  const { create, links } = linkService('answered', 'answered');
  expect(await Promise.all([create(), create()])).toEqual(['link 1', 'link 1']);
  expect(links).toHaveLength(2);
});
