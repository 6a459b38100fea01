import { findProgram, installPackages } from './programs.ts';

const FULL = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'] as const;

/** The programs to look for; the first is also Debian's package. A full browser's window costs more than most tests. */
const NAMES = { lightest: ['chromium-headless-shell', ...FULL], full: FULL } as const;

type Kind = keyof typeof NAMES;

/** The browser that the end-to-end tests drive: the one that PELMORA_CHROMIUM names, or one on the PATH. */
export const findChromium = (kind: Kind = 'lightest') =>
  process.env.PELMORA_CHROMIUM || findProgram(NAMES[kind]);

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
