import type { Page } from '@playwright/test';
import { expect } from './client.ts';

/** A desktop's keyboard and mouse, in a window as narrow as a phone. */
export const DESKTOP = { isMobile: false, hasTouch: false } as const;

/** More than any screen of the sample data has stops. */
const MOST_STOPS = 60;

/** Presses Tab until the focus is on `name`. Each stop on the way has to be seen, and not be covered. */
export async function tabTo(page: Page, name: string | RegExp, key = 'Tab') {
  const stops: string[] = [];
  for (let count = 0; count < MOST_STOPS; count += 1) {
    await page.keyboard.press(key);
    // What has only now been scrolled to may still be fading in.
    await expect.poll(() => page.evaluate(problemOfFocus), { message: stops.join(' → ') }).toBe('');
    const stop = await page.evaluate(nameOfFocus);
    if (typeof name === 'string' ? stop === name : name.test(stop)) return;
    stops.push(stop);
  }
  throw new Error(`No "${name}" among ${stops.join(' → ')}`);
}

/** Goes on with Enter or Space. */
export async function tabAndPress(page: Page, name: string | RegExp, key = 'Enter') {
  await tabTo(page, name);
  await page.keyboard.press(key);
}

export function nameOfFocus(): string {
  const element = document.activeElement;
  if (!element || element === document.body) return '';
  const label = element.getAttribute('aria-label') ?? element.getAttribute('placeholder');
  return label ?? element.textContent ?? '';
}

function problemOfFocus(): string {
  const element = document.activeElement;
  // After the last stop the focus is with the browser's own buttons.
  if (!element || element === document.body) return '';
  const { left, top, width, height } = element.getBoundingClientRect();
  const hit = document.elementFromPoint(left + width / 2, top + height / 2);
  const isSeen = element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const name = element.getAttribute('aria-label') ?? element.textContent;
  if (!isSeen || element.closest('[aria-hidden=true]')) return `${name} is hidden`;
  if (!hit) return `${name} is off the screen`;
  return element.contains(hit) ? '' : `${name} is under ${hit.textContent || hit.tagName}`;
}
