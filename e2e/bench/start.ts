import { chromium, type BrowserContext } from '@playwright/test';
import { mkdir, symlink, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { provideChromium } from '../../scripts/chromium.ts';
import { buildGenerated } from '../../scripts/generated.ts';
import { run } from '../../scripts/run.ts';
import { startService } from '../../service/start.ts';
import { signIn, skipTour } from '../support/client.ts';

/**
 * Prints how long this client takes to its first usable screen, beside an empty client of the same stack,
 * in a browser whose processor is slowed four times.
 */

const ROUNDS = 9;
const SLOWER = 4;
const EMPTY = path.resolve('build/bench/empty');

type Start = {
  name: string;
  phone: BrowserContext;
  url: string;
  ready: string;
  skipsTour?: boolean;
};

await buildGenerated();
await makeEmptyClient();
await Promise.all([
  exportClient(EMPTY, 'build/bench/empty-web'),
  exportClient('.', 'build/bench/web', { EXPO_PUBLIC_API_BASE: '/api/v1' }),
]);

// Ratios compare only within one kind of browser: the headless shell starts the empty client a third sooner.
const browser = await chromium.launch({ executablePath: await provideChromium('full') });
const empty = await startService({ staticDir: 'build/bench/empty-web' });
const service = await startService({ staticDir: 'build/bench/web' });
const baseline: Start = {
  name: 'empty client',
  phone: await newPhone(),
  url: empty.url,
  ready: 'text=Pelmora',
};
const starts: Start[] = [
  baseline,
  {
    name: 'signed out, the tour can be skipped',
    phone: await newPhone(),
    url: service.url,
    ready: '[data-testid=tour-skip]',
  },
  {
    name: 'signed out, the first frame of the tour',
    phone: await newPhone(),
    url: service.url,
    ready: '[data-testid=tour-orbit]',
  },
  {
    name: 'signed out, the sign-in can be used',
    phone: await newPhone(),
    url: service.url,
    skipsTour: true,
    ready: 'input',
  },
  {
    name: 'signed in, a dashboard with its first widget',
    phone: await signedInPhone(),
    url: service.url,
    ready: 'iframe',
  },
];

const times = new Map<Start, number[]>(starts.map((start) => [start, []]));
for (let round = 0; round < ROUNDS; round += 1) {
  // Interleaved, so that machine load affects all of them equally.
  for (const start of starts) times.get(start)?.push(await measure(start));
}
await browser.close();
await Promise.all([empty.close(), service.close()]);

const reference = median(times.get(baseline) ?? []);
for (const [{ name }, taken] of times) {
  const ms = median(taken);
  console.log(
    `${name}: ${Math.round(ms)} ms, ${(ms / reference).toFixed(2)} times the empty client`,
  );
}

/** Each browser context keeps its cache between starts, as a daily user's does. */
async function measure({ phone, url, ready, skipsTour }: Start): Promise<number> {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.goto(url, { waitUntil: 'commit' });
  if (skipsTour) await skipTour(page);
  await page.locator(ready).first().waitFor();
  const ms = await page.evaluate(() => performance.now());
  await page.close();
  return ms;
}

function newPhone(): Promise<BrowserContext> {
  return browser.newContext({ viewport: { width: 402, height: 874 } });
}

/** A phone on which somebody has signed in and seen a dashboard. */
async function signedInPhone(): Promise<BrowserContext> {
  const phone = await newPhone();
  const page = await phone.newPage();
  await signIn(page, service);
  // The client remembers a dashboard only once its widgets are revealed, a while after their frames are mounted.
  await page.waitForFunction(() =>
    Object.keys(localStorage).some((key) => key.startsWith('pelmora.openedDashboard')),
  );
  await page.close();
  return phone;
}

async function exportClient(from: string, to: string, env = {}) {
  const { ok, output } = await run(
    'expo',
    ['export', '-p', 'web', '--output-dir', path.resolve(to), from],
    {
      CI: '1',
      ...env,
    },
  );
  if (!ok) throw new Error(output);
}

async function makeEmptyClient() {
  await mkdir(EMPTY, { recursive: true });
  await symlink(path.resolve('node_modules'), path.join(EMPTY, 'node_modules')).catch(() => {});
  const files = {
    'package.json': JSON.stringify({ name: 'empty', main: 'index.js', version: '1.0.0' }),
    'app.json': JSON.stringify({
      expo: {
        name: 'Empty',
        slug: 'empty',
        platforms: ['web'],
        web: { bundler: 'metro', output: 'single' },
      },
    }),
    'index.js': `import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, null, 'Pelmora'));
`,
  };
  for (const [name, text] of Object.entries(files)) await writeFile(path.join(EMPTY, name), text);
}

function median(values: number[]): number {
  return values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;
}
