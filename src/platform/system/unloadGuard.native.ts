/*
 * Accepts guards without keeping them, so on a phone nothing ever counts as guarded.
 */
import type { GuardUnload, IsUnloadGuarded } from './unloadGuard.types';

export const guardUnload: GuardUnload = () => () => {};
export const isUnloadGuarded: IsUnloadGuarded = () => false;
