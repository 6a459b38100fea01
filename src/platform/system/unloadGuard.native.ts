import type { GuardUnload } from './unloadGuard.types';

export const guardUnload: GuardUnload = () => () => {};
