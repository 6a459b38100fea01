import { firstScreen } from '../../ui/lazy/lazyScreen';

/** What a start leads to: one of the two is on its way before the client knows which. */
export const AuthScreen = firstScreen(() => import('../auth/AuthScreen'));
export const SignedInApp = firstScreen(() => import('./SignedInApp'));
