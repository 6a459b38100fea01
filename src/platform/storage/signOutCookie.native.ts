/*
 * Reports no recorded sign-out and ignores requests to record one.
 */
import type { SignOutCookie } from './signOutCookie.types';

export const signOutCookie: SignOutCookie = { isSet: () => false, set: () => {} };
