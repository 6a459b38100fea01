import type { Page } from '@playwright/test';
import { OFFLINE_CODE } from '../../scripts/checks/builds.ts';
import type { RunningService } from '../../service/start.ts';
import { expect, skipTour, test as base } from './client.ts';
import { field } from './uncovered.ts';

/** A test of the build without a service, which fails on any call or crash; `service` only hosts the files. */
export const test = base.extend({
  options: { staticDir: 'build/offline' },
  page: async ({ page, service }, provide) => {
    const problems: string[] = [];
    page.on('pageerror', ({ message }) => problems.push(message));
    page.on('request', (request) => {
      const url = request.url();
      const isCall = ['fetch', 'xhr'].includes(request.resourceType());
      const isOwnFile = url.startsWith(service.url) && (!isCall || /\/(assets|_expo)\//.test(url));
      if (url.startsWith('http') && !isOwnFile) problems.push(`${request.method()} ${url}`);
    });
    await provide(page);
    expect(problems).toEqual([]);
  },
});

/** The demo keeps no session, so every visit goes through the sign-in. */
export async function openOfflineDemo(page: Page, host: RunningService) {
  await page.goto(host.url);
  await skipTour(page);
  await page.getByRole('textbox').first().fill('demo@example.com');
  await page.keyboard.press('Enter');
  await page.getByText('demo@example.com').waitFor();
  await field(page).fill(OFFLINE_CODE);
}
