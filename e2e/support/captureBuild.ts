import type { Page } from '@playwright/test';
import { patchCode } from './patchCode.ts';

/** Opens the capture export as if it had been built with this EXPO_PUBLIC_CAPTURE_MODE. */
export async function openCaptureBuild(page: Page, mode: string, url: string) {
  await patchCode(page, /captureMode:["']full["']/, `captureMode:"${mode}"`);
  await page.goto(url);
}

/** Calls one of the global functions by which a capture tool sets the time. */
export function setCaptureTime(page: Page, entryPoint: string, timeMs: number) {
  return page.evaluate(`${entryPoint}(${timeMs})`);
}
