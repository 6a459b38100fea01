import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../../scripts/chromium.ts';
import { startService, type RunningService, type ServiceOptions } from '../../service/start.ts';
import { PHONE } from '../support/phone.ts';
import { openSignedIn, type Visit } from '../support/signedIn.ts';

type Options = Visit & ServiceOptions & { signedOut?: boolean };

type Client = {
  page: Page;
  service: RunningService;
  /** Saves build/shots/NAME.png. */
  shot(name: string): Promise<void>;
};

const TRANSITION_MS = 600;

/**
 * For looking at screens from a scratch script: opens the export in build/web on an emulated phone,
 * prints the page's errors, and saves "failed.png" when the script throws.
 *
 *     await withClient({ language: 'ru' }, async ({ page, shot }) => {
 *       await page.getByRole('tab').last().click();
 *       await shot('profile');
 *     });
 */
export async function withClient(options: Options, work: (client: Client) => Promise<void>) {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const service = await startService({ staticDir: 'build/web', ...options });
  const page = await browser.newPage({ ...PHONE, locale: options.language ?? PHONE.locale });
  page.setDefaultTimeout(15_000);
  page.on('pageerror', (error) => console.error('Page error:', error));
  const printed = new Set<string>();
  page.on('console', (message) => {
    if (message.type() !== 'error' || printed.has(message.text())) return;
    printed.add(message.text());
    console.error('Console error:', message.text());
  });

  async function shot(name: string) {
    const path = `build/shots/${name}.png`;
    await page.waitForTimeout(TRANSITION_MS);
    await page.screenshot({ path, scale: 'css' });
    console.log(path);
  }

  try {
    if (options.signedOut) await page.goto(service.url + (options.path ?? ''));
    else await openSignedIn(page, service, options);
    await work({ page, service, shot });
  } catch (error) {
    await shot('failed');
    throw error;
  } finally {
    await browser.close();
    await service.close();
  }
}
