const { readFile, rename, writeFile } = require('node:fs/promises');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const LIBRARY = path.dirname(require.resolve('react-native-webview/package.json'));
const CLIENT = path.join(
  LIBRARY,
  'android/src/main/java/com/reactnativecommunity/webview/RNCWebViewClient.java',
);

/** Where the library gives up waiting for the app's answer: "false" loads the page. */
const GIVES_UP =
  /(shouldOverrideUrlLoadingLock\.removeLock\(lockIdentifier\);\s*return )(?:false|true);/g;

/**
 * A config plugin that refuses a load which the app has had no time to judge. The library allows it after 250 ms, and a
 * hostile page could keep the app busy for that long.
 */
module.exports = function withStrictWebView(config) {
  return withDangerousMod(config, [
    'android',
    async (mod) => {
      const strict = refusingWhenLate(await readFile(CLIENT, 'utf8'));
      // Not written in place: other projects may have a hard link to the same file.
      await writeFile(`${CLIENT}.new`, strict);
      await rename(`${CLIENT}.new`, CLIENT);
      return mod;
    },
  ]);
};

function refusingWhenLate(client) {
  const places = client.match(GIVES_UP)?.length ?? 0;
  if (places !== 2) throw new Error(`The web view gives up waiting in ${places} places, not 2`);
  return client.replace(GIVES_UP, '$1true;');
}
