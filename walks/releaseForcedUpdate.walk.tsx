/*
 * Takes an outdated Android build from start to a finished installation, with the download failing
 * once on the way. It renders the root component itself instead of using the launch helper,
 * because tokens and the required build have to be in place before the first render. The download
 * task is a fake whose end the walk decides, and progress is read first from the web page and
 * later from the plain screen.
 */
import { render } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { storeTokens } from '@/api/storedTokens';
import { rootComponent } from '@/app/root/rootComponent';
import { rememberRequiredBuild } from '@/platform/storage/requiredBuild';
import { packageInstaller } from '@/platform/version/packageInstaller';
import { setAppState } from './harness/device/system';
import { page } from './harness/device/webView';
import { host } from './harness/host';
import { eventually, see } from './harness/screen';
import { press } from './harness/user';

jest.mock('expo-application', () => ({ nativeBuildVersion: '13' }));
// The default build has no over-the-air updates.
jest.mock('expo-updates', () => ({ ...jest.requireActual('expo-updates'), isEnabled: false }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => {}) }));

/**
 * Build 13, mocked above, is below the 14 asked for here, which is what forces the update.
 */
const REQUIRED = { ios: null, android: 14, android_url: 'https://get.example/pelmora.apk' };

test('an outdated build downloads and installs the new package, until the service relents', async () => {
  const { control } = await host.startService({});
  const tokens = control.session();
  await storeTokens(tokens.access_token, tokens.refresh_token);
  // The requirement is set both in the service and in the phone's own storage.
  control.world.requiredBuild = REQUIRED;
  rememberRequiredBuild(REQUIRED);

  const restart = jest.spyOn(globalThis.expo, 'reloadAppAsync').mockResolvedValue();
  jest.spyOn(packageInstaller, 'isAvailable').mockReturnValue(true);
  // A plain function, because the getter needs the File as its this; an arrow function would not
  // get it.
  jest.spyOn(File.prototype, 'contentUri', 'get').mockImplementation(function (this: File) {
    return `content://${this.name}`;
  });
  // Every download attempt stores its own resolver here: false makes that attempt throw, true
  // creates the file and returns it.
  let endTransfer = (_isComplete: boolean) => {};
  File.createDownloadTask = jest.fn().mockImplementation((_url, file: File, { onProgress }) => ({
    async downloadAsync() {
      onProgress({ bytesWritten: 42, totalBytes: 100 });
      if (!(await new Promise((resolve) => (endTransfer = resolve)))) throw new Error('reset');
      file.create();
      return file;
    },
  }));

  const Root = rootComponent()!;
  await render(<Root />);
  const update = await page('"page":"update"');
  await update.post({ t: 'ready' });
  const shows = (text: string) => eventually(() => expect(update.injected.at(-1)).toContain(text));
  await shows('Downloading… 42%');
  endTransfer(false);
  await shows('Download again');
  // The page's own button message starts the second attempt, which reports 42 of 100 bytes again.
  await update.post({ t: 'act' });
  await shows('Downloading… 42%');

  // A page that breaks before its first frame gives way to the plain screen; the download goes on.
  await update.post({ t: 'error', message: 'No WebGL' });
  await see('Downloading… 42%');
  endTransfer(true);
  await press('Install');
  expect(startActivityAsync).toHaveBeenCalledWith('android.intent.action.VIEW', {
    data: 'content://pelmora-update.apk',
    type: 'application/vnd.android.package-archive',
    flags: 1,
  });

  // Installing must not restart the app; the restart belongs to the moment the service drops its
  // requirement, noticed on return to the foreground.
  expect(restart).not.toHaveBeenCalled();
  control.world.requiredBuild = null;
  await setAppState('background');
  await setAppState('active');
  await eventually(() => expect(restart).toHaveBeenCalledTimes(1));
});
