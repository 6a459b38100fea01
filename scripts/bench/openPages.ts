import type { Browser } from '@playwright/test';

/** Milliseconds from opening the pages until the first and the last of them was ready. */
export type Opening = { first: number; last: number };

/** Shows the pages below each other, all at once, each in a frame like those of the client. */
export async function openPages(browser: Browser, pages: string[]): Promise<Opening> {
  // So tall that all are in sight: browsers let the others wait.
  const viewport = { width: 402, height: pages.length * 320 };
  const page = await browser.newPage({ viewport });
  const times = await page.evaluate(
    (documents) =>
      new Promise<number[]>((resolve) => {
        const ready = new Map<MessageEventSource | null, number>();
        const start = performance.now();
        window.addEventListener('message', ({ source, data }) => {
          if (!String(data).includes('widget-ready') || ready.has(source)) return;
          ready.set(source, performance.now() - start);
          if (ready.size === documents.length) resolve([...ready.values()]);
        });
        for (const html of documents) {
          const frame = document.createElement('iframe');
          frame.setAttribute('sandbox', 'allow-scripts');
          frame.style.cssText = 'display:block;width:370px;height:300px;border:0';
          frame.srcdoc = html;
          document.body.append(frame);
        }
      }),
    pages,
  );
  await page.close();
  return { first: Math.min(...times), last: Math.max(...times) };
}
