import { expect, type Page } from '@playwright/test';

/** Stands in for the filming tool on port 8099, inside the browser's network layer: tests run side by side. */
export async function fakeCaptureServer(page: Page) {
  let state = { scene: '', n: -1, t: 0 };
  const posts: string[] = [];
  await page.route('http://127.0.0.1:8099/**', (route) => {
    const { pathname, search } = new URL(route.request().url());
    if (route.request().method() === 'POST') posts.push(pathname + search);
    return route.fulfill({ json: state, headers: { 'access-control-allow-origin': '*' } });
  });
  return {
    posts,
    /** Asks for a frame and waits until the app has acknowledged it. */
    async show(scene: string, t: number) {
      state = { scene, t, n: state.n + 1 };
      await expect.poll(() => posts, { timeout: 20_000 }).toContain(`/ack?n=${state.n}`);
    },
  };
}
