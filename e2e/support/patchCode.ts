import type { Page } from '@playwright/test';

/** Opens the built client as if it had been built otherwise: an export for each case would take minutes. */
export async function patchCode(page: Page, found: string | RegExp, replacement: string) {
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(found, replacement);
    await route.fulfill({ response, body });
  });
}

/** The first Android build in which agents take the place of the chat and pulse tabs. */
export const runAsAgentOnlyBuild = (page: Page) =>
  patchCode(page, /(get nativeBuildVersion\(\)\{return )null/, '$1"14"');
