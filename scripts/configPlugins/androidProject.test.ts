import { cp, mkdtemp, readFile, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { run } from '../run.ts';

const LINKED = ['app.config.ts', 'assets', 'node_modules', 'scripts'];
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

afterAll(() => rm(project, { recursive: true, force: true }));

test('web views refuse a load that nobody judged in time, and take only texts as messages', async () => {
  const read = (file: string) => readFile(path.join(WEB_VIEW, file), 'utf8');
  expect(await read('RNCWebViewClient.java')).not.toMatch(/removeLock\(\w+\);\s*return false/);
  expect(await read('RNCWebView.java')).toMatch(/TYPE_STRING\) .*message\.getData\(\)/);
});
