import { useEffect } from 'react';
import { createStore } from '@/lib/state/store';
import { askBeforeUnload } from './beforeUnload';

const CHECK_MS = 1_000;

const guards = new Set<object>();
const guarded = createStore(false);

function update() {
  askBeforeUnload(guards.size > 0);
  guarded.set(guards.size > 0);
}

/**
 * Declares something unsaved that would be lost with the page or the app, until the returned function is called. A
 * browser asks before its tab is closed or reloaded, and the client doesn't restart itself meanwhile.
 */
export function guardUnload(): () => void {
  const guard = {};
  guards.add(guard);
  update();
  return () => {
    guards.delete(guard);
    update();
  };
}

/** The same for as long as a component has unsaved input. */
export function useUnloadGuard(isUnsaved: boolean) {
  useEffect(() => (isUnsaved ? guardUnload() : undefined), [isUnsaved]);
}

export const isUnloadGuarded = guarded.get;
export const useUnloadGuarded = guarded.useValue;

/** Calls `restart` once nothing would be lost by it, and at the latest after `longestMs`. */
export function whenUnguarded(restart: () => void, longestMs: number) {
  if (!guarded.get()) return restart();
  const latest = Date.now() + longestMs;
  // Not on the change itself: there is no guard for a moment while a dictated text takes over from its recording.
  const timer = setInterval(() => {
    if (guarded.get() && Date.now() < latest) return;
    clearInterval(timer);
    restart();
  }, CHECK_MS);
}
