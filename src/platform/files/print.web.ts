import type { Print } from './print.types';

const AFTER_PRINT_MS = 500;
const LONGEST_LIFE_MS = 60_000;

/** Through a hidden frame: expo-print would print the app itself. */
export const printHtml: Print['printHtml'] = async (html, title) => {
  const frame = document.createElement('iframe');
  frame.setAttribute('aria-hidden', 'true');
  // The same origin lets us call `print`; without "allow-scripts" the document can make no use of it.
  frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.dataset.testid = 'chat-print-frame';
  frame.tabIndex = -1;
  frame.style.cssText =
    'position:fixed;right:0;bottom:0;width:0;height:0;border:0;opacity:0;pointer-events:none';
  frame.srcdoc = html;
  await new Promise((loaded) => {
    frame.addEventListener('load', loaded, { once: true });
    document.body.append(frame);
  });

  const page = frame.contentWindow;
  if (!page) {
    frame.remove();
    throw new Error('print frame unavailable');
  }
  page.document.title = title;
  await page.document.fonts.ready;
  const removeIn = (ms: number) => setTimeout(() => frame.remove(), ms);
  page.addEventListener('afterprint', () => removeIn(AFTER_PRINT_MS), { once: true });
  removeIn(LONGEST_LIFE_MS);
  page.focus();
  page.print();
  return null;
};
