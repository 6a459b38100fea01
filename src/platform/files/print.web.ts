import { onSessionReset } from '@/lib/state/sessionReset';
import type { Print } from './print.types';

const FRAME = 'chat-print-frame';

// A wide window shows the client in a frame.
const tab = window.frameElement?.ownerDocument ?? document;
const ownTitle = tab.title;
const restoreTitle = () => {
  tab.title = ownTitle;
};

// Not once it is printed: an iPhone reports that as soon as its print dialog opens, which still reads the frame.
const removePrinted = () => document.getElementById(FRAME)?.remove();
onSessionReset(() => {
  removePrinted();
  restoreTitle();
});

/** Through a hidden frame: expo-print would print the app itself. */
export const printHtml: Print['printHtml'] = async (html, title) => {
  removePrinted();
  const frame = document.createElement('iframe');
  frame.id = frame.dataset.testid = FRAME;
  frame.setAttribute('aria-hidden', 'true');
  // The same origin lets us call `print`; without "allow-scripts" the document can make no use of it.
  frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.tabIndex = -1;
  frame.style.cssText =
    'position:fixed;right:0;bottom:0;width:0;height:0;border:0;opacity:0;pointer-events:none';
  frame.srcdoc = html;
  await new Promise((loaded) => {
    frame.addEventListener('load', loaded, { once: true });
    document.body.append(frame);
  });

  const page = frame.contentWindow;
  if (!page) throw new Error('print frame unavailable');
  page.document.title = title;
  await page.document.fonts.ready;
  // Signed out meanwhile.
  if (!frame.isConnected) return null;
  // Chromium names the PDF after the browser's tab.
  tab.title = title;
  page.addEventListener('afterprint', restoreTitle, { once: true });
  // Some phones report no end. The page is touched again only after the dialog.
  window.addEventListener('pointerdown', restoreTitle, { once: true, capture: true });
  page.focus();
  page.print();
  return null;
};
