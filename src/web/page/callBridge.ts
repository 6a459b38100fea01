/*
 * Posts each call to the host under a fresh id and keeps its promise in a map until a result or a
 * timer settles it. Two timers start with the call: a short one that an acknowledgement stops, and
 * a long one for the result. Answers arrive through a function on `window`, called directly or, in
 * a framed page, fed by messages from the parent.
 */
import { hasHost, postToHost } from './host';

/** Lets a widget ask the client to run one of its actions on the service. */

type OpenCall = {
  resolve: (data: unknown) => void;
  reject: (error: Error) => void;
  acknowledgementTimer: number;
  resultTimer: number;
};

type Answer = { type?: string; id?: string; ok?: boolean; data?: unknown; error?: string };

declare global {
  interface Window {
    callAction?: (name: unknown, payload?: unknown) => Promise<unknown>;
    __pelmoraWidgetCall?: (message: unknown) => void;
    /** Overrides how long the widget waits for the host's acknowledgement. */
    __pelmoraCallAckMs?: number;
  }
}

/**
 * Also used when the override is 0, which counts as not set.
 */
const ACKNOWLEDGEMENT_MS = 2500;
const RESULT_MS = 150_000;

/**
 * Holds a call only while it is open, so a missing id means settled or unknown.
 */
const calls = new Map<string, OpenCall>();
let sequence = 0;

window.callAction = (name, payload = {}) => {
  if (!hasHost()) return Promise.reject(new Error('callAction недоступен вне приложения'));
  // The counter keeps ids apart within a page, the time from those of an earlier load, whose
  // counter began at 1 as well.
  const id = `c${(sequence += 1)}-${Date.now().toString(36)}`;
  const failLater = (text: string, ms: number) =>
    window.setTimeout(() => settle(id, { error: text }), ms);
  return new Promise((resolve, reject) => {
    // Entered before posting, so that even an immediate answer finds its call.
    calls.set(id, {
      resolve,
      reject,
      acknowledgementTimer: failLater(
        'Хост не поддерживает callAction',
        window.__pelmoraCallAckMs || ACKNOWLEDGEMENT_MS,
      ),
      resultTimer: failLater('Время ожидания действия истекло', RESULT_MS),
    });
    postToHost({ type: 'widget-call', id, name: String(name), payload });
  });
};

/**
 * The one way for a call to end. Whichever comes first, the result or a timer, removes the entry,
 * and anything later for that id returns here without effect.
 */
function settle(id: string, { ok, data, error }: Answer) {
  const call = calls.get(id);
  if (!call) return;
  calls.delete(id);
  clearTimeout(call.acknowledgementTimer);
  clearTimeout(call.resultTimer);
  if (ok) call.resolve(data);
  else call.reject(new Error(error || 'Действие не выполнено'));
}

window.__pelmoraWidgetCall = (message) => {
  // The answer may come as JSON text or as an object; text that doesn't parse becomes null and is
  // dropped below.
  const answer = typeof message === 'string' ? parse(message) : message;
  if (typeof answer !== 'object' || !answer) return;
  const { type, id } = answer as Answer;
  if (!id) return;
  // The timer for the result runs on from the start of the call. For an unknown id this clears
  // nothing.
  if (type === 'widget-call-ack') clearTimeout(calls.get(id)?.acknowledgementTimer);
  if (type === 'widget-call-result') settle(id, answer);
};

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null; // not meant for us
  }
}

if (window.parent !== window) {
  window.addEventListener('message', ({ source, data }) => {
    // Other windows can post messages here too, and only those of the framing page count as
    // answers.
    if (source === window.parent) window.__pelmoraWidgetCall?.(data);
  });
}
