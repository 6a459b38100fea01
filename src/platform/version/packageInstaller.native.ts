/*
 * Downloads an Android package into a file and hands that file to the system's installer, so
 * `install` needs a finished `download` to the same `fileUri`.
 */
import { requireOptionalNativeModule } from 'expo';
import { File } from 'expo-file-system';
import type * as IntentLauncher from 'expo-intent-launcher';
import type { PackageInstaller } from './packageInstaller.types';

const FLAG_GRANT_READ_URI_PERMISSION = 1;

export const packageInstaller: PackageInstaller = {
  // Asks for the native module by name, because importing the package would throw where it is
  // missing.
  isAvailable: () => requireOptionalNativeModule('ExpoIntentLauncher') !== null,

  async download(url, fileUri, { signal, onProgress }) {
    const file = await File.createDownloadTask(url, new File(fileUri), {
      signal,
      onProgress({ bytesWritten, totalBytes }) {
        // An unknown size gives no positive total and so no report. The cap turns 1050 of 1000
        // bytes into 1, not 1.05.
        if (totalBytes > 0) onProgress(Math.min(1, bytesWritten / totalBytes));
      },
    }).downloadAsync();
    // A cancelled task can resolve without a file, which must not pass for a finished download.
    if (!file) throw new Error('apk download cancelled');
  },

  async install(fileUri) {
    // Required late: the package throws at load in a build without its native module.
    const { startActivityAsync } = require('expo-intent-launcher') as typeof IntentLauncher;
    // The installer is another app: it can read the content URI only with the read grant in the
    // flags.
    await startActivityAsync('android.intent.action.VIEW', {
      data: new File(fileUri).contentUri,
      type: 'application/vnd.android.package-archive',
      flags: FLAG_GRANT_READ_URI_PERMISSION,
    });
  },
};
