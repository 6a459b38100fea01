import type { OnBackKey } from './backKey.types';

const handlers: (() => boolean)[] = [];

/** True while we have pushed a history entry for the browser's back button to pop. */
let entryHeld = false;
/** A `history.back()` of our own, which must not count as the user going back. */
let ownStepBack = false;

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
  entryHeld = false;
  if (ownStepBack) ownStepBack = false;
  else goBack();
  settle();
}

/** Keeps a history entry while there is something to close. Deferred, so that one sheet can replace another. */
function settle() {
  setTimeout(() => {
    if (handlers.length > 0 && !entryHeld && !ownStepBack) {
      entryHeld = true;
      window.history.pushState(null, '');
    } else if (handlers.length === 0 && entryHeld && !ownStepBack) {
      ownStepBack = true;
      window.history.back();
    }
  }, 0);
}

export const onBackKey: OnBackKey = (handler) => {
  if (handlers.length === 0) {
    document.addEventListener('keydown', onKeyDown);
    document.addEventListener('keydown', onFieldKeyDown, true);
    window.addEventListener('popstate', onPopState);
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
