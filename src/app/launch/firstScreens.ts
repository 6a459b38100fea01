import { lateScreen } from '../../ui/late/lateScreen';

/** What a start leads to: one of the two is on its way before the client knows which. */
export const AuthScreen = lateScreen(() => import('../auth/AuthScreen'));
export const SignedInApp = lateScreen(() => import('./SignedInApp'));
