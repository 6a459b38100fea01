import type { GuardUnload } from './unloadGuard.types';

export const guardUnload: GuardUnload = () => {
  const ask = (event: BeforeUnloadEvent) => event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
