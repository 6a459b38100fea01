/*
 * Records a sign-out as a cookie, which can be read back synchronously.
 */
import type { SignOutCookie } from './signOutCookie.types';

const COOKIE = 'pelmora.signedOut=1';
const YEAR_S = 31_536_000;

export const signOutCookie: SignOutCookie = {
  isSet: () => document.cookie.split('; ').includes(COOKIE),
  set(on) {
    // A max-age of 0 deletes the cookie, provided the path is the one it was set with.
    document.cookie = `${COOKIE}; path=/; samesite=strict; max-age=${on ? YEAR_S : 0}`;
  },
};
