import type { OnBackKey } from './backKey.types';

const handlers: (() => boolean)[] = [];

/**
 * The entries that we add to the browser's history while there is something to close. After each Back we go forward
 * again, because whoever adds one then, before the user has touched the page, is skipped by the next Back as a whole.
 * Two, because a busy phone may take a second press before that.
 */
const ENTRIES = 2;
/** So often Back closes something before the user touches the page again. The next one leaves, whatever is open. */
const MOST_BACKS = 8;
/** After a reload the same screens may open again, and then need the entries that are still there. */
const RESTART_MS = 3_000;
/** A step that only undoes a link inside an embedded page sends no event. */
const LONGEST_STEP_MS = 500;

/** In a wide window the client runs in a frame, whose own entries would lose their state in a reload. */
const page = window.frameElement ? window.parent : window;

/** How many of our entries lie under the one that is shown, as of the last event or after our own step. */
let depth = readDepth();
let backsSinceTouch = 0;
/** Those that have yet to close something. */
let openBacks = 0;
/** Set while our own step is on its way. */
let ownStep: ReturnType<typeof setTimeout> | undefined;

function readDepth(): number {
  return (page.history.state as { depth?: number } | null)?.depth ?? 0;
}

function goBack(): boolean {
  return handlers.toReversed().some((handler) => handler());
}

function onKeyDown(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.defaultPrevented && goBack()) event.preventDefault();
}

/** react-native-web stops a text field's key events from bubbling. In a modal the browser's own `cancel` acts. */
function onFieldKeyDown(event: KeyboardEvent) {
  const field = event.target instanceof HTMLInputElement ? event.target : null;
  if (field && !event.isComposing && !field.closest('dialog')) onKeyDown(event);
}

function onPopState() {
  const steps = depth - readDepth();
  depth = readDepth();
  if (steps > 0) {
    openBacks += 1;
    backsSinceTouch += 1;
    // Before anything closes, which takes a while: a second press in the middle of a step would be lost.
    if (needsEntries()) return step(steps);
  }
  endStep();
}

function endStep() {
  clearTimeout(ownStep);
  ownStep = undefined;
  for (; openBacks > 0; openBacks -= 1) goBack();
  settle();
}

function onTouch(event: Event) {
  // Browsers don't count Escape as a touch.
  if (event instanceof KeyboardEvent && event.key === 'Escape') return;
  backsSinceTouch = 0;
  settle();
}

function needsEntries(): boolean {
  return handlers.length > 0 && backsSinceTouch < MOST_BACKS;
}

/** Keeps our entries while there is something to close. Deferred, so that one sheet can replace another. */
function settle(delay = 0) {
  setTimeout(() => {
    if (ownStep) return;
    if (needsEntries()) {
      depth = readDepth();
      if (backsSinceTouch === 0 || depth === 0) addEntries();
    } else if (depth > 0) {
      // One at a time: while an embedded page loads, Chromium may know of no more and ignore a longer way.
      step(-1);
    }
  }, delay);
}

function addEntries() {
  try {
    while (depth < ENTRIES) {
      page.history.pushState({ depth: depth + 1 }, '');
      depth += 1;
    }
  } catch {
    // Safari takes a hundred in ten seconds, then throws. A later touch adds the others.
  }
}

function step(by: number) {
  // Known beforehand, so that it doesn't count as the user going back.
  depth += by;
  clearTimeout(ownStep);
  ownStep = setTimeout(() => {
    // It may only be late. One more would then lead out of the client.
    depth = 0;
    endStep();
  }, LONGEST_STEP_MS);
  page.history.go(by);
}

page.addEventListener('popstate', onPopState);
window.addEventListener('pointerup', onTouch, true);
window.addEventListener('keydown', onTouch, true);
settle(RESTART_MS);

export const onBackKey: OnBackKey = (handler) => {
  if (handlers.length === 0) {
    document.addEventListener('keydown', onKeyDown);
    document.addEventListener('keydown', onFieldKeyDown, true);
  }
  handlers.push(handler);
  settle();
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
    if (handlers.length === 0) {
      document.removeEventListener('keydown', onKeyDown);
      document.removeEventListener('keydown', onFieldKeyDown, true);
    }
    settle();
  };
};
