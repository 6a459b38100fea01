/*
 * Exercises private downloads through the real cache and file layer, with just the network answer,
 * tokens and viewers replaced. Tests queue answers with `answer`, call `load`, and then look at
 * the files left behind. Resetting the session before each test empties the cache, so a file from
 * one test can't satisfy the next.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import { previewFile, shareFile } from '@/platform/files/openFile';
import { authorizedImageSource } from '../images/useAuthorizedImage';
import { ensureLocalPreviewUri, loadRemoteAttachment, previewFileName } from './attachmentFiles';
import { privateApiDownloadUrl } from './privateDownload';
import { cacheFilename, downloadAndPreview } from './uncachedFiles';

// Jest hoists these mocks above the imports. That matters here because the cache builds its folder
// tag from `API_BASE` as soon as its module loads.
jest.mock('@/platform/network/service', () => ({ API_BASE: 'https://s.test/v1' }));
jest.mock('@/platform/files/openFile', () => ({
  previewFile: jest.fn(),
  shareFile: jest.fn(),
}));
// The differing values show which headers a download carried: "old" for the first try, "new" after
// a refresh.
jest.mock('@/api/tokens', () => ({ authHeader: () => ({ Authorization: 'old' }) }));
jest.mock('@/api/client', () => ({
  refreshAuthHeader: async () => ({ Authorization: 'new' }),
}));

const download = jest.spyOn(files, 'download');
const ROOT = files.sessionDir('attachment-preview-v1');

/** The next download answers with this status once `when` has resolved. */
function answer(status: number, content = 'content', when?: Promise<void>) {
  // Answers are used up in the order they were queued. A status other than 200 writes no file.
  download.mockImplementationOnce(async (_, uri) => {
    await when;
    if (status === 200) await files.writeText(uri, content);
    return { status, uri };
  });
}

const load = (key = ['org', 'file'], name = 'a.pdf', url = 'https://s.test/v1/files/1') =>
  loadRemoteAttachment({ key, name, url });

beforeEach(() => {
  // Also drops answers that an earlier test queued but never used.
  download.mockReset();
  resetSessionState();
});

test('loads share one download, retry a 401 once, and then reuse the file', async () => {
  answer(401);
  answer(200);
  // The second call finds the first one's promise in the in-flight map. The later `load` finds a
  // file with content on disk, so the two recorded downloads are the 401 and its retry.
  const [first, second] = await Promise.all([load(), load()]);
  expect([second, await load()]).toEqual([first, first]);
  expect(await files.readText(first)).toBe('content');
  expect(download.mock.calls.map((call) => call[2]?.Authorization)).toEqual(['old', 'new']);
});

test('neither a failure nor an empty file is remembered', async () => {
  answer(401);
  // Two are needed, since the first 401 leads to a retry and only the second makes the load fail.
  answer(401);
  await expect(load()).rejects.toThrow('download failed: 401');
  // An empty file has size 0, which the cache treats as missing, so the next load downloads again.
  answer(200, '');
  await load();
  answer(200);
  expect(await files.readText(await load())).toBe('content');
});

test('a login page in place of a file is not kept, but a page that was asked for is', async () => {
  const page = '\n<!DOCTYPE html><title>Sign in</title>';
  answer(200, page);
  await expect(load()).rejects.toThrow('page in place of the file');
  answer(200);
  expect(await files.readText(await load())).toBe('content');
  // These two extensions skip the check for a page, so the same content that was refused above is
  // kept.
  for (const name of ['v1.html', 'a table of a till.xls']) {
    answer(200, page);
    expect(await files.readText(await load(['org', 'story'], name))).toBe(page);
  }
});

test("a download that outlives its session fails, and leaves the next session's file alone", async () => {
  let finish = () => {};
  answer(200, 'previous', new Promise((resolve) => (finish = resolve)));
  const previous = load();
  // `load` first waits for the pending deletion and a size lookup. The session must not be reset
  // until the download has begun, or the load would fail before reaching it.
  while (download.mock.calls.length === 0) await new Promise(setImmediate);
  resetSessionState();
  answer(200, 'next');
  const uri = await load();
  finish();
  await expect(previous).rejects.toThrow('file session changed');
  expect(await files.readText(uri)).toBe('next');
  // The late download wrote to its own partial file. Its move is refused because the session
  // changed, and the partial is then removed, leaving just the new file.
  expect(await files.list(uri.slice(0, uri.lastIndexOf('/')))).toEqual(['a.pdf']);
});

test.each([
  [['..', '..'], 'a.pdf'],
  [['..%2F..', '../..'], '../../a.pdf'],
  [['', '.'], 'a#1?[%2F].pdf'],
])('the key %j and the name %s stay inside their folder', async (key, name) => {
  answer(200);
  const path = decodeURIComponent(new URL(await load(key, name)).pathname);
  const root = decodeURIComponent(new URL(ROOT).pathname);
  expect(path.startsWith(root)).toBe(true);
  const segments = path.slice(root.length).split('/').filter(Boolean);
  // The API tag, the two key parts and the file name make four. A slash that got through as a
  // separator would add a segment.
  expect(segments).toHaveLength(4);
  expect(segments.at(-1)).toBe(name.replaceAll('/', '_'));
});

// The second URL begins with the base address itself but not with the base plus a slash, which is
// what the check compares.
test.each(['https://evil.test/v1/a', 'https://s.test/v1.evil.test/a'])(
  'the token never goes to %s',
  async (url) => {
    await expect(load(['a'], 'a.pdf', url)).rejects.toThrow('must be on our own API');
    expect(authorizedImageSource(url, true)).toEqual({ uri: url });
    expect(authorizedImageSource('https://s.test/v1/a', true).headers).toBeDefined();
  },
);

test.each(['//evil.test/a', '/a?to=https://evil.test', '.evil.test/a'])(
  'the download path %s is refused',
  (path) => expect(() => privateApiDownloadUrl(path)).toThrow('relative API path'),
);

test('file names are safe and have an extension', () => {
  expect(previewFileName('12/2026', 'application/pdf')).toBe('12_2026.pdf');
  expect(previewFileName('..', 'text/csv')).toBe('attachment.csv');
  expect(previewFileName('a.png', 'image/jpeg')).toBe('a.png');
  expect(cacheFilename({ id: '../../../x', filename: 'a\\b' })).toBe('.._.._..-a_b');
});

test('a local file is copied for the viewer only when it has no extension', async () => {
  const bare = files.join(files.cacheDir(), 'picked');
  await files.writeText(bare, 'content');
  const copy = await ensureLocalPreviewUri(bare, 'Bill', 'application/pdf');
  expect([copy.endsWith('/Bill.pdf'), await files.readText(copy)]).toEqual([true, 'content']);
  // The copy already ends in a known extension, so its own URI comes back and no further copy is
  // made.
  expect(await ensureLocalPreviewUri(copy, 'Bill', 'application/pdf')).toBe(copy);
});

test('a file that no viewer takes is shared, and is gone after sign-out', async () => {
  // False means that no viewer took the file, which leads to the share sheet.
  jest.mocked(previewFile).mockResolvedValue(false);
  answer(200);
  const file = { id: '../../../x', filename: 'a.csv', mime: 'text/csv' };
  await downloadAndPreview(file, 'https://s.test/v1/files/1', {}, { ops: files });
  const [uri = ''] = jest.mocked(shareFile).mock.lastCall ?? [];
  expect(await files.readText(uri)).toBe('content');
  resetSessionState();
  // The reset only starts the deletion, so the test gives it a turn to finish before looking for
  // the file.
  await new Promise(setImmediate);
  expect(await files.size(uri)).toBeNull();
});
