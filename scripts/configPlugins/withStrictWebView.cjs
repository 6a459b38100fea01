const { readFile, rename, writeFile } = require('node:fs/promises');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const LIBRARY = path.join(
  path.dirname(require.resolve('react-native-webview/package.json')),
  'android/src/main/java/com/reactnativecommunity/webview',
);

/** Each change finds its places again in a file that it has changed before. */
const CHANGES = [
  {
    // The library gives up waiting for the app's answer after 250 ms, and a hostile page could keep the app busy for
    // that long. "false" would load the page.
    file: 'RNCWebViewClient.java',
    places: 2,
    part: /(shouldOverrideUrlLoadingLock\.removeLock\(lockIdentifier\);\s*return )(?:false|true);/g,
    by: '$1true;',
  },
  {
    // A page may also post a buffer, and reading that as a text ends the app.
    file: 'RNCWebView.java',
    places: 1,
    part: /(?:if \(.*\) )?(RNCWebView\.this\.onMessage\(message\.getData\(\))/g,
    by: 'if (message.getType() == WebMessageCompat.TYPE_STRING) $1',
  },
];

/** A config plugin that lets no page of a web view load what the app hasn't judged, or end the app. */
module.exports = function withStrictWebView(config) {
  return withDangerousMod(config, [
    'android',
    async (mod) => {
      for (const change of CHANGES) await rewrite(change);
      return mod;
    },
  ]);
};

async function rewrite({ file, places, part, by }) {
  const source = path.join(LIBRARY, file);
  const text = await readFile(source, 'utf8');
  const found = text.match(part)?.length ?? 0;
  if (found !== places) throw new Error(`${file} has ${part} in ${found} places, not ${places}`);
  // Not written in place: other projects may have a hard link to the same file.
  await writeFile(`${source}.new`, text.replace(part, by));
  await rename(`${source}.new`, source);
}
