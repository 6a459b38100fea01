import type { Page } from '@playwright/test';

/**
 * Records the scripts that the page loads from now on; the result gives their code. Search that, not the file
 * names: the bundler moves code that two chunks share into a third.
 */
export function recordLoadedCode(page: Page): () => Promise<string> {
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response.text().catch(() => ''));
  });
  return async () => (await Promise.all(scripts)).join();
}
