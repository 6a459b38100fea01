import type { GuardUnload, IsUnloadGuarded } from './unloadGuard.types';

const guards = new Set<object>();

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

export const guardUnload: GuardUnload = () => {
  const guard = {};
  guards.add(guard);
  window.addEventListener('beforeunload', ask);
  return () => {
    guards.delete(guard);
    // Browsers keep a page with this listener out of their back/forward cache.
    if (guards.size === 0) window.removeEventListener('beforeunload', ask);
  };
};

export const isUnloadGuarded: IsUnloadGuarded = () => guards.size > 0;
