import type { Page } from '@playwright/test';

/** Milliseconds from opening the pages until the first and the last of them was ready. */
export type LoadTimes = { first: number; last: number };

const PAGE_HEIGHT = 300;

/** Loads all pages at once, stacked, each in an iframe like the client's. */
export async function openPages(window: Page, pages: string[]): Promise<LoadTimes> {
  await window.goto('about:blank');
  // Tall enough to show them all: browsers throttle offscreen iframes.
  await window.setViewportSize({ width: 402, height: pages.length * PAGE_HEIGHT });
  const times = await window.evaluate(
    ({ documents, height }) =>
      new Promise<number[]>((resolve) => {
        const ready = new Map<MessageEventSource | null, number>();
        const start = performance.now();
        addEventListener('message', ({ source, data }) => {
          if (!String(data).includes('widget-ready') || ready.has(source)) return;
          ready.set(source, performance.now() - start);
          if (ready.size === documents.length) resolve([...ready.values()]);
        });
        for (const html of documents) {
          const frame = document.createElement('iframe');
          frame.setAttribute('sandbox', 'allow-scripts');
          frame.style.cssText = `display:block;width:370px;height:${height}px;border:0`;
          frame.srcdoc = html;
          document.body.append(frame);
        }
      }),
    { documents: pages, height: PAGE_HEIGHT },
  );
  return { first: Math.min(...times), last: Math.max(...times) };
}
