import {
  CM_INSET,
  CM_PICK,
  CM_PINS,
  CM_POINT,
  CM_POINT_RESULT,
  CM_SCROLL_BY,
  CM_SCROLL_TO,
} from '../../lib/pages/commentProtocol';
import { hasHost, postToHost } from '../page/host';
import { describePoint } from './describePoint';
import { setPicking } from './pickOverlay';
import { drawPins, followScroll } from './pinLayer';

/** The page's side of comment pins: it says what a point shows, catches picks and draws pins. */

declare global {
  interface Window {
    __pelmoraCm?: (message: unknown) => void;
  }
}

const numberOr0 = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : 0;

/** Lets the page scroll its end out from under what covers this much of the screen's bottom. */
function keepClear(height: number) {
  const { style } = document.documentElement;
  const inset = '--pelmora-detail-bottom-inset-logical';
  if (height > 0) style.setProperty(inset, `calc(${height}px / var(--pelmora-detail-scale))`);
  else style.removeProperty(inset);
}

function handle(message: unknown) {
  if (typeof message !== 'object' || message === null) return;
  const { type, id, x, y, dy, on, pins, open, height } = message as Record<string, unknown>;
  if (type === CM_POINT)
    postToHost({ type: CM_POINT_RESULT, id, ...describePoint(numberOr0(x), numberOr0(y)) });
  if (type === CM_SCROLL_TO) window.scrollTo(0, Math.max(0, numberOr0(y)));
  if (type === CM_SCROLL_BY) window.scrollBy(0, numberOr0(dy));
  if (!window.ReactNativeWebView) return;
  if (type === CM_INSET) keepClear(numberOr0(height));
  if (type === CM_PICK) setPicking(on === true);
  if (type === CM_PINS)
    drawPins(Array.isArray(pins) ? pins : [], typeof open === 'string' ? open : null);
}

function handleParent({ source, data }: MessageEvent) {
  if (source !== window.parent) return;
  try {
    handle(typeof data === 'string' ? JSON.parse(data) : data);
  } catch {
    // Not meant for the comments.
  }
}

if (hasHost() && !window.__pelmoraCm) {
  window.__pelmoraCm = handle;
  if (window.ReactNativeWebView) window.addEventListener('scroll', followScroll, { passive: true });
  else window.addEventListener('message', handleParent);
}
