/** Where a toast sits: above a composer, above the tab bar, or at the bottom edge. */
export type ToastPlacement = 'bar' | 'tabbar' | 'edge';
export type ToastTone = 'success' | 'warn' | 'error';
export type Toast = { message: string; placement: ToastPlacement; tone: ToastTone };

type Host = { show: (toast: Toast) => void; dropFailure: () => void };

const SHORTEST = 3200;
const LONGEST = 12_000;
const MS_PER_LETTER = 75;

/** In mount order: the topmost host is last. */
const hosts: Host[] = [];
/** Under the splash screen there is no host yet, and nobody could read it. */
let waiting: Toast | null = null;
let failures = 0;

export function showToast(
  message: string,
  placement: ToastPlacement = 'bar',
  tone: ToastTone = 'success',
) {
  if (tone === 'error') failures += 1;
  const toast = { message, placement, tone };
  const host = hosts.at(-1);
  if (host) host.show(toast);
  else waiting = toast;
}

/** How many failures have been shown so far. */
export const failureCount = () => failures;

/** Takes the toast away if it reports a failure. */
export function dismissFailure(): void {
  if (waiting?.tone === 'error') waiting = null;
  for (const host of hosts) host.dropFailure();
}

/** Long enough to read it. */
export function toastDuration(message: string): number {
  return Math.max(SHORTEST, Math.min(LONGEST, message.length * MS_PER_LETTER));
}

/**
 * Registers the topmost toast host until the returned function is called. `draw` gets each toast, and null when it
 * expires.
 */
export function openToastHost(draw: (toast: Toast | null) => void): () => void {
  let current: Toast | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function show(toast: Toast | null) {
    current = toast;
    draw(toast);
  }

  const host: Host = {
    show(toast) {
      clearTimeout(timer);
      show(toast);
      timer = setTimeout(() => show(null), toastDuration(toast.message));
    },
    dropFailure() {
      if (current?.tone !== 'error') return;
      clearTimeout(timer);
      show(null);
    },
  };

  hosts.push(host);
  if (waiting) host.show(waiting);
  waiting = null;
  return () => {
    clearTimeout(timer);
    hosts.splice(hosts.indexOf(host), 1);
    // A toast shown just as its sheet closes moves to the host below, or it would hardly be seen.
    if (current) hosts.at(-1)?.show(current);
  };
}
