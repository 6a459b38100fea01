import { readFileSync } from 'node:fs';
import path from 'node:path';
import { run, type Outcome, type Settings } from '../run.ts';

type Build = { platform: 'web' | 'android'; project?: string; settings?: Settings };

export const OFFLINE_CODE = '246810';

const SERVICE = {
  EXPO_PUBLIC_API_BASE: '/api/v1',
  EXPO_PUBLIC_TELEGRAM_PREFIX: 'http://127.0.0.1:',
};
/** Any capture mode adds all the capture apps to the client's code. */
const WITH_CAPTURE_APPS = { EXPO_PUBLIC_CAPTURE_MODE: 'full' };

/**
 * What `npm test` exports, each into build/NAME. Browser tests open the web ones. The runner of walks/engine, which is
 * not part of this repository, adds its own.
 */
export const BUILDS: Record<string, Build> = {
  web: { platform: 'web', settings: SERVICE },
  offline: {
    platform: 'web',
    settings: { EXPO_PUBLIC_API_BASE: '', EXPO_PUBLIC_OFFLINE_CODE: OFFLINE_CODE },
  },
  // The capture tests put each app's name in the place of this one.
  capture: { platform: 'web', settings: { ...SERVICE, ...WITH_CAPTURE_APPS } },
  gallery: { platform: 'web', project: 'gallery' },
  android: { platform: 'android', settings: WITH_CAPTURE_APPS },
};

/**
 * The web builds that these browser tests open: "web", unless a test names another one, or imports a helper named
 * after it (`support/offlineDemo.ts`).
 */
export function openedBuilds(browserFiles: string[]): string[] {
  const texts = browserFiles.map((file) => readFileSync(file, 'utf8'));
  const named = texts.flatMap((text) => text.match(/(?<=\b(build|support)\/)[a-z]+/g) ?? []);
  return Object.keys(BUILDS).filter((name) => name === 'web' || named.includes(name));
}

/**
 * Builds share Metro's cache safely: Expo keys a module that inlines an EXPO_PUBLIC_ value by that value.
 * The offline demo's browser test fails if that ever stops being so.
 */
export function exportBuild(name: string, args: string[] = []): Promise<Outcome> {
  const build = BUILDS[name];
  if (!build) throw new Error(`No build "${name}" among ${Object.keys(BUILDS).join(', ')}`);
  const { platform, project = '.', settings } = build;
  // Settings in the developer's shell must not change what is tested.
  const inherited = Object.keys(process.env).filter((key) => key.startsWith('EXPO_PUBLIC_'));
  const unset = Object.fromEntries(inherited.map((key) => [key, undefined]));
  const output = path.resolve('build', name);
  return run('expo', ['export', '-p', platform, '--output-dir', output, ...args, project], {
    ...unset,
    ...settings,
  });
}
