import type { Page } from '@playwright/test';

/**
 * Opens the capture export as if it had been built with this EXPO_PUBLIC_CAPTURE_MODE, by putting the value where
 * the bundler would have: an export for each would take minutes.
 */
export async function openCaptureBuild(page: Page, mode: string, url: string) {
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(
      /captureMode:["']full["']/,
      `captureMode:"${mode}"`,
    );
    await route.fulfill({ response, body });
  });
  await page.goto(url);
}

/** Calls one of the global functions by which a capture tool sets the time. */
export function setCaptureTime(page: Page, entryPoint: string, timeMs: number) {
  return page.evaluate(`${entryPoint}(${timeMs})`);
}
