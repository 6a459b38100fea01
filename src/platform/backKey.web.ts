import type { OnBackKey } from './backKey.types';

const handlers: (() => boolean)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  const taken = handlers.toReversed().some((handler) => handler());
  if (taken) event.preventDefault();
}

export const onBackKey: OnBackKey = (handler) => {
  if (handlers.length === 0) document.addEventListener('keydown', onKeyDown);
  handlers.push(handler);
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
    if (handlers.length === 0) document.removeEventListener('keydown', onKeyDown);
  };
};
