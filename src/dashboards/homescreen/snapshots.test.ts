/*
 * Runs the snapshot sync from pinning to stored files, with a map in place of the disk and a clock
 * moved by hand. The access request is replaced too, so a widget called `slow` stays unready while
 * the others get a token. Most checks compare the complete list of files, which also catches
 * downloads left in the cache. Two tests at the end cover the period and size calculations alone.
 */
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { files } from '@/platform/files/files';
import { clearHomescreenWidgetData } from '@/platform/system/nativeWidgets';
import { widgetsModule } from '@/platform/system/widgetsModule';
import { getPinnedWidgets, togglePinned, type HomescreenPin } from '../homescreenPins';
import { widgetFamiliesForScreenWidth } from './families';
import { lastShots } from './lastShots';
import { snapshotPeriodParams } from './snapshotJobs';
import { createSnapshotSync } from './snapshotSync';

/**
 * The `mock` prefix is needed: Jest lifts `jest.mock` above the imports and lets its factories use
 * only outer variables named like this.
 */
const mockDisk = new Map<string, string>();

jest.mock('@/platform/system/widgetsModule', () => ({
  widgetsModule: {
    homescreenDir: () => '/home',
    reloadTimelines: jest.fn(),
    clearHomescreenData: () => mockDisk.clear(),
  },
}));
jest.mock('@/platform/files/files', () => ({
  files: {
    cacheDir: () => 'cache',
    join: (folder: string, name: string) => `${folder}/${name}`,
    readText: async (uri: string) => mockDisk.get(uri),
    writeText: async (uri: string, text: string) => void mockDisk.set(uri, text),
    // A copy writes `png` whether or not its source exists, and the interruption test searches the
    // disk for that text.
    copy: async (_from: string, to: string) => void mockDisk.set(to, 'png'),
    remove: async (uri: string) => void mockDisk.delete(uri),
    download: async (_url: string, uri: string) => (mockDisk.set(uri, 'png'), { status: 200, uri }),
  },
}));

const pin = (widgetId: string): HomescreenPin => ({
  widgetId,
  dashId: 'd',
  title: widgetId,
  period: 'day',
});
const onDisk = () => [...mockDisk.keys()].map((uri) => uri.replace('file:///home/', '')).sort();
const metaIds = () =>
  JSON.parse(mockDisk.get('file:///home/meta.json') ?? '').widgets.map(
    ({ id }: { id: string }) => id,
  );

let access: jest.SpiedFunction<typeof liveWidgets.homescreenAccess>;
let clock = 0;

beforeEach(() => {
  jest.restoreAllMocks();
  // Empties the call count of `reloadTimelines`, which the first test expects to be exactly one.
  jest.clearAllMocks();
  clearHomescreenWidgetData();
  clock = 1_000_000;
  access = jest
    .spyOn(liveWidgets, 'homescreenAccess')
    .mockImplementation(async ({ widget_id }) => ({
      adaptation_status: widget_id === 'slow' ? 'processing' : 'ready',
      token: 'secret',
    }));
});

/**
 * For a new sync the first organisation counts as a switch, so this collects all pins and not just
 * added ones.
 */
async function syncPins(...ids: string[]) {
  const sync = createSnapshotSync(() => clock);
  ids.forEach((id) => togglePinned(pin(id)));
  await sync.follow('org', getPinnedWidgets());
  return sync;
}

test('a batch is stored and announced once; unpinning removes every file of the widget', async () => {
  // `slow` isn't ready and `../evil` is no safe id for a file name, so only `a` and `b` are
  // stored.
  const sync = await syncPins('a', 'slow', '../evil', 'b');
  expect(onDisk()).toEqual([
    'meta.json',
    'w-a-large.png',
    'w-a-medium.png',
    'w-b-large.png',
    'w-b-medium.png',
  ]);
  expect(widgetsModule?.reloadTimelines).toHaveBeenCalledTimes(1);
  expect(lastShots.get()).toMatchObject({ id: 'b', largeUri: 'file:///home/w-b-large.png' });

  // A file that the sync did not write in this test, but which belongs to the widget and has to go
  // with it.
  mockDisk.set('file:///home/remote-a-large.json', '{}');
  togglePinned(pin('a'));
  await sync.follow('org', getPinnedWidgets());
  expect([onDisk(), metaIds()]).toEqual([['meta.json', 'w-b-large.png', 'w-b-medium.png'], ['b']]);
});

test('an HTTP error for one size leaves neither image', async () => {
  // Only the first download, the medium one, fails. The large one succeeds and must be discarded
  // again.
  jest.spyOn(files, 'download').mockResolvedValueOnce({ status: 500, uri: '' });
  await syncPins('a');
  expect(onDisk()).toEqual([]);
});

test("meta.json is written although the batch's last job fails", async () => {
  // Taken before the spy replaces it, so that the copies for `a` still work.
  const { copy } = files;
  jest
    .spyOn(files, 'copy')
    .mockImplementation((from, to) =>
      to.includes('w-b') ? Promise.reject(new Error('full')) : copy(from, to),
    );
  await syncPins('a', 'b');
  expect([onDisk(), metaIds()]).toEqual([['meta.json', 'w-a-large.png', 'w-a-medium.png'], ['a']]);
});

test.each([
  ['signing out', clearHomescreenWidgetData],
  ['unpinning', () => togglePinned(pin('a'))],
])('%s in the middle of a copy leaves no image and no token', async (_, interrupt) => {
  const { copy } = files;
  // The interruption comes first and the copy is finished after it, so the image lands on a disk
  // that was already cleaned up. Storing has to notice this and remove it.
  jest.spyOn(files, 'copy').mockImplementationOnce((from, to) => {
    interrupt();
    return copy(from, to);
  });
  await syncPins('a');
  expect([...mockDisk.values()].join()).not.toMatch(/png|secret/);
});

test('the foreground fetches what is missing, and everything after ten minutes', async () => {
  const sync = await syncPins('a', 'slow');
  const askedAfter = async (minutes: number) => {
    access.mockClear();
    clock += minutes * 60_000;
    await sync.onForeground();
    return access.mock.calls.map(([body]) => body.widget_id);
  };
  // The array's calls run one after the other, so the minutes add up. After 4 only the missing
  // widget is asked for; at 10 the limit of 600,000 ms is reached and both are.
  expect([await askedAfter(4), await askedAfter(6)]).toEqual([['slow'], ['a', 'slow']]);
});

test('a preset counts from today; a range without one stays', () => {
  const range = {
    ...pin('a'),
    period: 'custom',
    dateStart: '2024-01-01',
    dateEnd: '2024-01-02',
  } as const;
  // Months count from zero, so this is 5 March 2025, a Wednesday. This week then runs from Monday
  // the 3rd until today, and the pinned dates of 2024 are ignored.
  const today = { y: 2025, m: 2, d: 5 };
  expect(snapshotPeriodParams({ ...range, preset: 'this_week' }, today)).toMatchObject({
    date_start: '2025-03-03',
    date_end: '2025-03-05',
  });
  expect(snapshotPeriodParams(range, today)).toMatchObject({ date_start: '2024-01-01' });
});

test('a screen width on a limit takes the smaller widgets', () => {
  expect(
    [375, 376, 393, 414, 415].map((width) => widgetFamiliesForScreenWidth(width).large.width),
  ).toEqual([329, 338, 338, 360, 364]);
});
