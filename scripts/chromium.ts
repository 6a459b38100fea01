import { findProgram, installPackages } from './programs.ts';

/** Chrome is missing here, because it takes no extension from a test. */
const FULL = ['chromium', 'chromium-browser'] as const;

/** The programs to look for; the first is also Debian's package. A full browser's window costs more than most tests. */
const NAMES = {
  lightest: ['chromium-headless-shell', ...FULL, 'google-chrome-stable', 'google-chrome'],
  full: FULL,
} as const;

type Kind = keyof typeof NAMES;

/** The browser that the end-to-end tests drive: the one that PELMORA_CHROMIUM names, or one on the PATH. */
export function findChromium(kind: Kind = 'lightest'): string | undefined {
  const named = process.env.PELMORA_CHROMIUM;
  const suits = kind === 'lightest' || !named?.includes('headless-shell');
  return (suits && named) || findProgram(NAMES[kind]);
}

/** Finds the browser, or installs Debian's when running as root. */
export async function provideChromium(kind: Kind = 'lightest'): Promise<string> {
  const found = findChromium(kind);
  if (found) return found;
  await installPackages([NAMES[kind][0]], 'Chromium');
  const installed = findChromium(kind);
  if (installed) return installed;
  throw new Error(
    'The end-to-end tests need Chromium: install it, or name it in PELMORA_CHROMIUM.',
  );
}
