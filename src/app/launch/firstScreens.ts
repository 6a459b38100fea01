import { firstScreen } from '../../ui/lazy/lazyScreen';

/** The two possible first screens; one is preloaded before the session is known. */
export const AuthScreen = firstScreen(() => import('../auth/AuthScreen'));
export const SignedInApp = firstScreen(() => import('./SignedInApp'));
