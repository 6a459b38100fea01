import type { OnBackKey } from './backKey.types';

const handlers: (() => boolean)[] = [];

/** True while the browser's history holds an entry of ours, so that its back button has something to take. */
let entryHeld = false;
/** A step back that we asked for ourselves and that means nothing to the user. */
let ownStepBack = false;

function goBack(): boolean {
  return handlers.toReversed().some((handler) => handler());
}

function onKeyDown(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.defaultPrevented && goBack()) event.preventDefault();
}

function onPopState() {
  entryHeld = false;
  if (ownStepBack) ownStepBack = false;
  else goBack();
  settle();
}

/** Holds an entry for as long as there is something to close. Late, so that one thing may follow another. */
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
    window.addEventListener('popstate', onPopState);
  }
  handlers.push(handler);
  settle();
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
    if (handlers.length === 0) document.removeEventListener('keydown', onKeyDown);
    settle();
  };
};
