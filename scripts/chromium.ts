import { existsSync } from 'node:fs';
import path from 'node:path';
import { run } from './run.ts';

/** The shell comes first: a full browser spends more on each test's window than most tests take. */
const SHELL = 'chromium-headless-shell';
const NAMES = [SHELL, 'chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

/** The browser that the end-to-end tests drive: the one that PELMORA_CHROMIUM names, or one on the PATH. */
export function findChromium(): string | undefined {
  const named = process.env.PELMORA_CHROMIUM;
  if (named) return named;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(existsSync);
}

/** Finds the browser, or installs Debian's when running as root. */
export async function provideChromium(): Promise<string> {
  const found = findChromium();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the end-to-end tests…');
    await run('apt-get', ['update']);
    await run('apt-get', ['install', '-y', '--no-install-recommends', SHELL]);
  }
  const installed = findChromium();
  if (installed) return installed;
  throw new Error(
    'The end-to-end tests need Chromium: install it, or name it in PELMORA_CHROMIUM.',
  );
}
