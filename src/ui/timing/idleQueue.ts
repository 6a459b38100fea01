type IdleQueueSettings<Item> = {
  /** From the end of one step to the next. */
  stepMs: number;
  /** The longest a step waits for an idle callback. */
  idleTimeoutMs: number;
  /** Picks the next item out of the list, or nothing for now. */
  take: (items: Item[]) => Item | undefined;
  /** Handles an item and says whether to go on. */
  run: (item: Item) => boolean;
  canStep?: () => boolean;
};

const QUIET_AFTER_MS = 1_500;

/** Runs the action once what is on the screen has had time to load. Returns a function that calls it off. */
export function whenQuiet(action: () => void) {
  const timer = setTimeout(() => whenIdle(action, QUIET_AFTER_MS), QUIET_AFTER_MS);
  return () => clearTimeout(timer);
}

/** Runs the action when idle, or at once in Safari, which has no `requestIdleCallback`. */
function whenIdle(action: () => void, timeoutMs: number) {
  if (typeof requestIdleCallback === 'function') {
    requestIdleCallback(action, { timeout: timeoutMs });
  } else {
    action();
  }
}

/** Processes items one at a time while the JS thread is idle. */
export function createIdleQueue<Item>(settings: IdleQueueSettings<Item>) {
  const { stepMs, idleTimeoutMs, take, run, canStep = () => true } = settings;
  const items: Item[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function schedule(delayMs: number) {
    if (timer !== undefined || items.length === 0 || !canStep()) return;
    timer = setTimeout(() => {
      timer = undefined;
      whenIdle(step, idleTimeoutMs);
    }, delayMs);
  }

  function step() {
    const item = take(items);
    if (item === undefined || run(item)) schedule(stepMs);
  }

  return {
    items,
    schedule,
    remove(item: Item) {
      const place = items.indexOf(item);
      if (place >= 0) items.splice(place, 1);
    },
    stop() {
      clearTimeout(timer);
      timer = undefined;
    },
  };
}
