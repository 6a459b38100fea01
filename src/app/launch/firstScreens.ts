import { lazyScreen } from '../../ui/lazy/lazyScreen';

/** What a start leads to: one of the two is on its way before the client knows which. */
export const AuthScreen = lazyScreen(() => import('../auth/AuthScreen'));
export const SignedInApp = lazyScreen(() => import('./SignedInApp'));
