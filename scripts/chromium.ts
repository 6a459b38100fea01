import { existsSync } from 'node:fs';
import path from 'node:path';
import { run } from './run.ts';

const FULL = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'] as const;

/** The programs to look for; the first is also Debian's package. A full browser's window costs more than most tests. */
const NAMES = { lightest: ['chromium-headless-shell', ...FULL], full: FULL } as const;

type Kind = keyof typeof NAMES;

/** The browser that the end-to-end tests drive: the one that PELMORA_CHROMIUM names, or one on the PATH. */
export function findChromium(kind: Kind = 'lightest'): string | undefined {
  const named = process.env.PELMORA_CHROMIUM;
  if (named) return named;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return NAMES[kind]
    .flatMap((name) => folders.map((folder) => path.join(folder, name)))
    .find(existsSync);
}

/** Finds the browser, or installs Debian's when running as root. */
export async function provideChromium(kind: Kind = 'lightest'): Promise<string> {
  const found = findChromium(kind);
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the end-to-end tests…');
    await run('apt-get', ['update']);
    await run('apt-get', ['install', '-y', '--no-install-recommends', NAMES[kind][0]]);
  }
  const installed = findChromium(kind);
  if (installed) return installed;
  throw new Error(
    'The end-to-end tests need Chromium: install it, or name it in PELMORA_CHROMIUM.',
  );
}
