/*
 * Keeps a widget page in step with the client's comment state by injecting script calls, and turns
 * the page's messages into listener calls and answers. Pick mode, inset and pins are held here, so
 * they can be set before a page is attached; pageLoaded replays them to each new page. Everything
 * outgoing passes through send, which installs the bridge script first. Everything incoming passes
 * through handle, which returns whether the message was one of its own.
 */
import { isRecord } from '@/lib/isRecord';
import {
  CM_INSET,
  CM_PICK,
  CM_PICKED,
  CM_PIN_POS,
  CM_PIN_TAP,
  CM_PINS,
  CM_POINT,
  CM_POINT_RESULT,
  type PagePin,
} from '@/lib/pages/commentProtocol';
import { scriptJson } from '@/lib/pages/scriptJson';
import { WIDGET_COMMENT_BRIDGE_SCRIPT } from '@/web/bundled/commentBridge';
import { numberOr, readPointResult, type Point } from './point';

const ANSWER_MS = 500;

type Listener = {
  onPicked?: (point: Point) => void;
  onPinTap?: (key: string) => void;
  /** The open pin's left edge and tip, in the page's viewport. */
  onPinPosition?: (position: { key: string; vx: number; vy: number }) => void;
};

export type CommentPort = ReturnType<typeof createCommentPort>;

/** The client's side of one widget page's comment pins. The page gets its script with the first message. */
export function createCommentPort() {
  let inject: ((script: string) => void) | null = null;
  let installed = false;
  let picking = false;
  let inset = 0;
  let shown: { pins: PagePin[]; open: string | null } = { pins: [], open: null };
  /** The pins that the page has, as JSON. */
  let sentPins = '';
  // Numbers the questions, so an answer that comes after its timeout finds no entry in waiting and
  // is dropped.
  let asked = 0;
  const waiting = new Map<string, (point: Point | null) => void>();
  const listeners = new Set<Listener>();

  // False means that no page is attached; true means only that the script was handed over, not
  // that the page acted on it.
  function send(message: object): boolean {
    if (!inject) return false;
    if (!installed) inject(`${WIDGET_COMMENT_BRIDGE_SCRIPT}\ntrue;`);
    installed = true;
    inject(`window.__pelmoraCm && window.__pelmoraCm(${scriptJson(message)});true;`);
    return true;
  }

  function sendPins() {
    const json = JSON.stringify(shown);
    // Remembered only after a successful send, so pins set while no page is attached still count
    // as news later.
    if (json !== sentPins && send({ type: CM_PINS, ...shown })) sentPins = json;
  }

  /** A new page knows nothing of what was sent before. */
  function pageLoaded() {
    installed = false;
    sentPins = '';
    // Only what differs from a fresh page's state is replayed, so a page without comments doesn't
    // get the bridge script at all.
    if (picking) send({ type: CM_PICK, on: true });
    if (inset > 0) send({ type: CM_INSET, height: inset });
    if (shown.pins.length > 0) sendPins();
  }

  function attach(injector: (script: string) => void) {
    inject = injector;
    pageLoaded();
    return () => {
      // A late detach must not cut off an injector that has replaced this one.
      if (inject !== injector) return;
      inject = null;
      installed = false;
      // Pending questions end with null at once instead of running into their timeouts.
      for (const settle of waiting.values()) settle(null);
    };
  }

  /** What the page shows at a point of its viewport; null when it doesn't say in time. */
  function ask(x: number, y: number): Promise<Point | null> {
    const id = `cm${++asked}`;
    return new Promise((resolve) => {
      const timer = setTimeout(() => settle(null), ANSWER_MS);
      function settle(point: Point | null) {
        clearTimeout(timer);
        waiting.delete(id);
        resolve(point);
      }
      waiting.set(id, settle);
      if (!send({ type: CM_POINT, id, x, y })) settle(null);
    });
  }

  function setPick(on: boolean) {
    if (on === picking) return;
    picking = on;
    if (on || installed) send({ type: CM_PICK, on });
  }

  /** How much of the page's bottom something covers. */
  function setInset(height: number) {
    if (height === inset) return;
    inset = height;
    send({ type: CM_INSET, height });
  }

  function setPins(pins: PagePin[], open: string | null) {
    const hadPins = shown.pins.length > 0;
    shown = { pins, open };
    // An empty list matters only to a page that may still draw pins; otherwise it would install
    // the script for nothing.
    if (pins.length > 0 || (hadPins && installed)) sendPins();
  }

  function handle(message: unknown): boolean {
    if (!isRecord(message)) return false;
    const { type, id, key } = message;
    if (type === CM_POINT_RESULT) {
      if (typeof id === 'string') waiting.get(id)?.(readPointResult(message));
    } else if (type === CM_PICKED) {
      for (const { onPicked } of listeners) onPicked?.(readPointResult(message));
    } else if (type === CM_PIN_TAP) {
      if (typeof key === 'string') for (const { onPinTap } of listeners) onPinTap?.(key);
    } else if (type === CM_PIN_POS) {
      const place = { vx: numberOr(message.vx), vy: numberOr(message.vy) };
      if (typeof key === 'string')
        for (const { onPinPosition } of listeners) onPinPosition?.({ key, ...place });
    } else {
      return false;
    }
    return true;
  }

  function subscribe(listener: Listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  return { attach, pageLoaded, handle, subscribe, ask, setPick, setInset, setPins };
}
