import { useEffect } from 'react';
import { createStore } from '@/lib/state/store';
import { askBeforeUnload } from './unloadQuestion';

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

/** Calls `restart` as soon as nothing would be lost by it. */
export function whenUnguarded(restart: () => void) {
  if (!guarded.get()) return restart();
  const unsubscribe = guarded.subscribe(() => {
    unsubscribe();
    restart();
  });
}
