/** Defers one action until a menu has closed, and runs it once: on request or after the delay. */
export function createDeferredAction(delayMs: number) {
  let action: (() => void) | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function run() {
    clearTimeout(timer);
    const deferred = action;
    action = null;
    deferred?.();
  }

  return {
    defer(next: () => void) {
      action = next;
      clearTimeout(timer);
      timer = setTimeout(run, delayMs);
    },
    run,
    drop() {
      clearTimeout(timer);
      action = null;
    },
  };
}
