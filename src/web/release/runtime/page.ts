import type { HostMessage, PageMessage, ReleasePageConfig } from '../../../lib/pages/releasePage';

/** What every release page begins with: its configuration, texts, messages and scaling. */

declare global {
  interface Window {
    __release?: ReleasePageConfig;
    __releaseMsg?: (message: HostMessage) => void;
  }
}

export const config: Partial<ReleasePageConfig> = window.__release ?? {};

export function text(key: string, params: Record<string, string> = {}): string {
  return Object.entries(params).reduce(
    (filled, [name, value]) => filled.split(`{${name}}`).join(value),
    config.strings?.[key] ?? key,
  );
}

export function post(message: PageMessage): void {
  try {
    window.ReactNativeWebView?.postMessage(JSON.stringify(message));
  } catch {}
}

const listeners: ((message: HostMessage) => void)[] = [];
export const onHostMessage = (listener: (typeof listeners)[number]) =>
  void listeners.push(listener);
window.__releaseMsg = (message) => listeners.forEach((listener) => listener(message));

window.addEventListener('error', ({ message, error }) =>
  post({ t: 'error', message: message || String(error) }),
);

/** Scales the canvas, `width` design pixels wide, to the window, now and on every resize. */
export function fitCanvas(width: number): void {
  function fit() {
    // A web view has no size until it is laid out.
    const scale = window.innerWidth / width || 1;
    const inDesign = (length = 0) => `${(length / scale).toFixed(1)}px`;
    const { style } = document.documentElement;
    style.setProperty('--s', scale.toFixed(5));
    style.setProperty('--H', inDesign(window.innerHeight));
    style.setProperty('--top', inDesign(config.top));
    style.setProperty('--bottom', inDesign(config.bottom));
  }
  fit();
  window.addEventListener('resize', fit);
}

/** One of the variables that `fitCanvas` writes; 0 when it is missing. */
export function canvasMeasure(name: '--s' | '--H' | '--top' | '--bottom'): number {
  return Number.parseFloat(document.documentElement.style.getPropertyValue(name)) || 0;
}
