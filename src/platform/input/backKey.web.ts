import type { OnBackKey } from './backKey.types';

const handlers: (() => boolean)[] = [];

/**
 * The entries that we add to the browser's history while there is something to close, and so how often its back button
 * works in a row. All at once, because whoever adds one after Back, before the user has touched the page again, is
 * skipped by the next Back as a whole.
 */
const ENTRIES = 8;
/** After a reload the same screens may open again, and then need the entries that are still there. */
const RESTART_MS = 3_000;
/** A step back that only undoes a link inside an embedded page sends no event. */
const LONGEST_STEP_MS = 500;

/** How many of our entries lie under the one that is shown, as of the last event. */
let depth = readDepth();
let touched = false;
/** Set while our own step back is on its way. */
let droppingEntries: ReturnType<typeof setTimeout> | undefined;

function readDepth(): number {
  return (window.history.state as { depth?: number } | null)?.depth ?? 0;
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
  const isOwnStep = droppingEntries !== undefined;
  clearTimeout(droppingEntries);
  droppingEntries = undefined;
  if (isOwnStep && depth > 0) return dropEntries(depth);
  if (steps > 0) touched = false;
  // A browser takes two quick presses together.
  for (let step = 0; step < steps; step += 1) goBack();
  settle();
}

function onTouch(event: Event) {
  // Browsers don't count Escape as a touch.
  if (event instanceof KeyboardEvent && event.key === 'Escape') return;
  touched = true;
  settle();
}

/** Keeps our entries while there is something to close. Deferred, so that one sheet can replace another. */
function settle(delay = 0) {
  setTimeout(() => {
    if (droppingEntries) return;
    if (handlers.length > 0) {
      depth = readDepth();
      if (touched || depth === 0) addEntries();
    } else if (readDepth() > 0) {
      // Only one at first: while an embedded page loads, Chromium may know of no more and ignore a longer way.
      dropEntries(1);
    }
  }, delay);
}

function addEntries() {
  try {
    for (let next = depth + 1; next <= ENTRIES; next += 1) {
      window.history.pushState({ depth: next }, '');
    }
  } catch {
    // Safari takes a hundred in ten seconds, then throws. A later touch adds the others.
  }
  depth = readDepth();
}

/** Goes back by `steps`, and then by as many as are left. */
function dropEntries(steps: number) {
  // Known beforehand, so that it doesn't count as the user going back.
  depth = 0;
  droppingEntries = setTimeout(() => {
    droppingEntries = undefined;
    if (handlers.length > 0) settle();
  }, LONGEST_STEP_MS);
  window.history.go(-steps);
}

window.addEventListener('popstate', onPopState);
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
