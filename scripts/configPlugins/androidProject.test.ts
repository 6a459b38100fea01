/*
 * Generates an Android project with Expo's prebuild in a temporary folder, once for all tests, and
 * then checks the source text that comes out. The first test reads the generated activity, the
 * second the web view library in node_modules, relative to the working directory and not to the
 * temporary project.
 */
import { cp, mkdtemp, readFile, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { run } from '../run.ts';

const LINKED = ['app.config.ts', 'assets', 'node_modules', 'scripts'];
const ACTIVITY = 'android/app/src/main/java/app/pelmora/client/MainActivity.kt';
const WEB_VIEW =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';

let project: string;

beforeAll(async () => {
  project = await mkdtemp(path.join(tmpdir(), 'pelmora-android-'));
  for (const name of LINKED) await symlink(path.resolve(name), path.join(project, name));
  // Expo may write into it.
  await cp('package.json', path.join(project, 'package.json'));
  const expo = path.resolve('node_modules/.bin/expo');
  const settings = { CI: '1', EXPO_OFFLINE: '1' };
  const prebuild = ['prebuild', '-p', 'android', '--no-install', project];
  // An update that leaves a config plugin nothing to change fails here.
  expect(await run(expo, prebuild, settings)).toMatchObject({ ok: true });
}, 120_000);

// Removes the links themselves and leaves the linked folders alone.
afterAll(() => rm(project, { recursive: true, force: true }));

test('the activity drops an old intent before anything reads it, and passes an early one on', async () => {
  const activity = await readFile(path.join(project, ACTIVITY), 'utf8');
  // Takes the lines after the signature up to the first brace indented by two spaces. A method
  // that isn't there gives an empty text, which fails the expectations below.
  const body = (name: string) =>
    new RegExp(`override fun ${name}\\(.*\\n([^]*?)\\n  }`).exec(activity)?.[1] ?? '';
  // The intent has to be replaced in the second line of the body, ahead of super.onCreate.
  expect(body('onCreate')).toMatch(
    /^.*\n.* intent = Intent\(Intent\.ACTION_MAIN\)\n[^]*super\.onCreate/,
  );
  expect(body('onNewIntent')).toContain('earlyIntent = intent');
  expect(body('onContentChanged')).toContain('onNewIntent(intent)');
});

test('web views refuse a load that nobody judged in time, and take only texts as messages', async () => {
  const read = (file: string) => readFile(path.join(WEB_VIEW, file), 'utf8');
  expect(await read('RNCWebViewClient.java')).not.toMatch(/removeLock\(\w+\);\s*return false/);
  expect(await read('RNCWebView.java')).toMatch(/TYPE_STRING\) .*message\.getData\(\)/);
});
