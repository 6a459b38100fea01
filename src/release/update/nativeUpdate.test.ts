/*
 * Tests the choice of address, the reuse of an earlier download and the update button, with the
 * installer, the HEAD request and the required build under the tests' control. The faked download
 * writes the three characters 'apk' to the path it is given, which is why a content length of 3
 * means a match and 4 does not.
 */
import { files } from '@/platform/files/files';
import { links } from '@/platform/system/links';
import { buildSettings } from '@/platform/version/buildSettings';
import { packageInstaller } from '@/platform/version/packageInstaller';
import { apkPath, apkUrl, downloadApk, downloadedApk } from './apk';
import { createNativeUpdate } from './nativeUpdate';

const URL = 'https://get.example/new.apk';
const BUILT_IN = 'https://get.example/latest.apk';
/**
 * Tests change it midway to play a service that corrects or withdraws its package.
 */
let mockRequired: { android: number; android_url: unknown };

jest.mock('@/platform/storage/requiredBuild', () => ({
  readRequiredBuild: () => mockRequired,
}));

/**
 * A timer fires only after the promise callbacks already queued, which gives the chained awaits
 * time to finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const head = (length: number, ok = true) => ({
  ok,
  headers: new Map([['content-length', length]]),
});
const fetchHead = jest.fn();

beforeEach(async () => {
  jest.restoreAllMocks();
  mockRequired = { android: 14, android_url: URL };
  buildSettings.androidApkUrl = '';
  globalThis.fetch = fetchHead.mockResolvedValue(head(3));
  await files.remove(apkPath());
  jest
    .spyOn(packageInstaller, 'download')
    .mockImplementation((_, uri) => files.writeText(uri, 'apk'));
});

test.each([
  [URL, BUILT_IN, URL],
  [null, BUILT_IN, BUILT_IN],
  ['http://get.example/new.apk', BUILT_IN, BUILT_IN],
  [['https://get.example'], BUILT_IN, BUILT_IN],
  ['intent://x#https://', 'http://get.example/latest.apk', null],
])('takes the package from %s or %s: %s', (sent, builtIn, url) => {
  mockRequired.android_url = sent;
  buildSettings.androidApkUrl = builtIn;
  expect(apkUrl()).toBe(url);
});

// The file on disk was fetched for build 14 from URL and is 3 long. Each later row changes one
// condition; the refused request still reports the right length, so only its ok flag can rule the
// file out.
test.each([
  ['the same build, address and size', 14, URL, head(3), true],
  ['a newer required build', 15, URL, head(3), false],
  ['another address', 14, BUILT_IN, head(3), false],
  ['another size', 14, URL, head(4), false],
  ['a refused request', 14, URL, head(3, false), false],
])('an earlier download, given %s', async (_, build, url, reply, isReused) => {
  await downloadApk(URL, () => {}).done;
  mockRequired.android = build;
  fetchHead.mockResolvedValue(reply);
  expect(await downloadedApk(url)).toBe(isReused ? apkPath() : null);
});

test('a slow check of the earlier file does not disturb a download begun meanwhile', async () => {
  await downloadApk(URL, () => {}).done;
  // This download never finishes, so the state would leave 'dl' only if the late check overwrote
  // it.
  jest.mocked(packageInstaller.download).mockReturnValue(new Promise(() => {}));
  const update = createNativeUpdate(true);
  update.start();
  update.act();
  await settle();
  expect(update.state.get().mode).toBe('dl');
});

test('starts the installer once for a double tap, and downloads again when it will not start', async () => {
  // The first download comes from start, as no earlier file exists; the second comes from the
  // rejected install. The double tap itself must add neither an install nor a download.
  const install = jest.spyOn(packageInstaller, 'install').mockRejectedValue(new Error('refused'));
  const update = createNativeUpdate(true);
  update.start();
  await settle();
  update.act();
  update.act();
  await settle();
  expect(install.mock.calls).toEqual([[apkPath()]]);
  expect(packageInstaller.download).toHaveBeenCalledTimes(2);
});

test('fetches the new package in place of one that the service has withdrawn', async () => {
  const install = jest.spyOn(packageInstaller, 'install').mockResolvedValue();
  const update = createNativeUpdate(true);
  update.start();
  await settle();
  // The package is ready, but its stored origin no longer matches the address on offer, so the
  // next press downloads instead of installing. Only the press after that installs.
  mockRequired.android_url = BUILT_IN;
  update.act();
  await settle();
  expect(install).not.toHaveBeenCalled();
  expect(jest.mocked(packageInstaller.download).mock.lastCall?.[0]).toBe(BUILT_IN);
  update.act();
  expect(install).toHaveBeenCalledTimes(1);
});

test('without an installer, opens only a secure address in the browser', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue(true);
  const update = createNativeUpdate(false);
  update.start();
  update.act();
  mockRequired.android_url = 'http://get.example/new.apk';
  update.act();
  await settle();
  expect(open.mock.calls).toEqual([[URL]]);
  expect(update.state.get().mode).toBe('failed');
  expect(packageInstaller.download).not.toHaveBeenCalled();
});
