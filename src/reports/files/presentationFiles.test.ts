/*
 * Checks the order in which slide pictures are requested, what a logout does to them, and that a
 * story in progress doesn't hold them up. Downloads are replaced by promises that the tests
 * control, so the queue can be observed between steps.
 */
import type { NotificationAttachment } from '@/api/assistant/reports';
import { resetSessionState } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import { defaultLoadStory, loadPresentationImage } from './presentationFiles';

jest.mock('@/platform/network/service', () => ({ API_BASE: 'https://s.test' }));

/**
 * A timer callback runs after the promise callbacks already queued, which lets the loaders get as
 * far as they can.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

afterEach(() => jest.restoreAllMocks());

test('slides load two at a time in order, and those still waiting at logout are never requested', async () => {
  const finish: (() => void)[] = [];
  const download = jest.spyOn(files, 'download').mockImplementation(async (_, uri) => {
    await new Promise<void>((resolve) => finish.push(resolve));
    await files.writeText(uri, 'png');
    return { status: 200, uri };
  });
  // Each address ends in its slide's digit, so the calls read as a string such as "12".
  const requested = () => download.mock.calls.map(([url]) => url.at(-1)).join('');

  // Slide 1 is asked for twice with the same cache key; both calls share one download and one
  // slot.
  const loads = [...'11234'].map((slide) =>
    loadPresentationImage(`/slides/${slide}`, `deck-${slide}`),
  );
  // Attached before the logout, so the later rejections are handled.
  const outcomes = Promise.allSettled(loads);
  await settle();
  expect(requested()).toBe('12');

  finish.shift()?.();
  await loads[0];
  await settle();
  expect(requested()).toBe('123');

  // Slides 2 and 3 are being downloaded at this point and 4 is waiting for a slot. All three are
  // rejected, but 4 never reaches `download`.
  resetSessionState();
  for (const resolve of finish) resolve();
  expect((await outcomes).map(({ status }) => status === 'fulfilled')).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(requested()).toBe('123');
});

test('the slides of an editor that is opened don’t wait for the story behind it', async () => {
  // The promise never settles, so the story is still loading when the slide is requested.
  const download = jest.spyOn(files, 'download').mockReturnValue(new Promise(() => {}));
  void defaultLoadStory({ id: 'deck', story_url: '/story' } as NotificationAttachment);
  void loadPresentationImage('/slides/1', 'deck-1');
  await settle();
  expect(download.mock.calls.map(([url]) => url)).toEqual([
    'https://s.test/story',
    'https://s.test/slides/1',
  ]);
});
