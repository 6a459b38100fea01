import { isRecord } from '@/lib/isRecord';

/** The filming tool, on the same machine; a phone reaches it through `adb reverse`. */
const CAPTURE_SERVER = 'http://127.0.0.1:8099';

const POLL_PAUSE_MS = 20;
const REQUEST_TIMEOUT_MS = 5000;

/** A frame that the server asks for: `n` numbers the request, `t` is the scene's time in ms. */
export type FrameRequest = { scene: string | null; n: number; t: number };

export const NO_REQUEST: FrameRequest = { scene: null, n: -1, t: 0 };

/** Polls the server, one request at a time, and reports each answer with a new `n`. Returns its stop. */
export function followCaptureServer(onRequest: (request: FrameRequest) => void): () => void {
  let stopped = false;
  let lastN = NO_REQUEST.n;

  async function poll() {
    if (stopped) return;
    const request = await fetchRequest().catch(() => null);
    if (request && request.n !== lastN && !stopped) {
      lastN = request.n;
      onRequest(request);
    }
    setTimeout(poll, POLL_PAUSE_MS);
  }

  void poll();
  return () => void (stopped = true);
}

async function fetchRequest(): Promise<FrameRequest | null> {
  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), REQUEST_TIMEOUT_MS);
  try {
    const response = await fetch(`${CAPTURE_SERVER}/state`, { signal: timeout.signal });
    const body: unknown = await response.json();
    if (!isRecord(body) || !isFiniteNumber(body.n) || !isFiniteNumber(body.t)) return null;
    return { scene: typeof body.scene === 'string' ? body.scene : null, n: body.n, t: body.t };
  } finally {
    clearTimeout(timer);
  }
}

function isFiniteNumber(value: unknown): value is number {
  return Number.isFinite(value);
}

/** A scene is drawn, and this is how long it lasts. */
export function reportReady(durationMs: number) {
  post(`/ready?duration=${durationMs}`);
}

/** Request `n` is on the screen. Call it after the commit: the first frame paints it, the second proves that. */
export function acknowledge(n: number) {
  requestAnimationFrame(() => requestAnimationFrame(() => post(`/ack?n=${n}`)));
}

function post(path: string) {
  fetch(CAPTURE_SERVER + path, { method: 'POST' }).catch(() => {});
}
