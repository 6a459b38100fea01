import { EMPTY_PAGE_HTML } from '@/web/bundled/emptyPage';
import type { FrameStart } from './documentFrames';
import emptyPage from './emptyPage.html';

/**
 * Where every frame begins; its page is then written into it. Unlike a frame made from a text, it has a header of its
 * own, which keeps the browser from connecting anywhere and limits nothing else of the client.
 */
export const EMPTY_PAGE = new URL(emptyPage, window.location.href);

const FROM_TEXT: FrameStart = { srcDoc: EMPTY_PAGE_HTML };
const REPLY_MS = 30_000;

let first: FrameStart = { src: EMPTY_PAGE.href };
let inFlight: Promise<FrameStart> | null = null;

export const firstStart = () => first;

/**
 * Where a frame begins again that didn't get the empty page. It is made from the text only if the host doesn't give the
 * file: by time alone, an embedded page that holds up the other frames could rid them of the header.
 */
export function nextStart(): Promise<FrameStart> {
  return (inFlight ??= askHost().finally(() => (inFlight = null)));
}

async function askHost(): Promise<FrameStart> {
  // The browser may have kept a wrong reply for the old address.
  const src = `${EMPTY_PAGE.href}?${Date.now()}`;
  try {
    const reply = await fetch(src, { signal: AbortSignal.timeout(REPLY_MS) });
    // For a missing file some hosts send the client itself.
    if ((await reply.text()) === EMPTY_PAGE_HTML) return { src };
    // After a release it may be gone for good, and new frames needn't wait to find that out.
    if (reply.status < 500) first = FROM_TEXT;
  } catch {
    // Without a connection a text still works.
  }
  return FROM_TEXT;
}
