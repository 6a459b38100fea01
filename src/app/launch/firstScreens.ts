import { firstScreen } from '../../ui/lazy/lazyScreen';

/** The possible first screens; the likely ones are preloaded before the session is known. */
export const TrainingDemoFlow = firstScreen(() => import('../../tour/TrainingDemoFlow'));
export const AuthScreen = firstScreen(() => import('../auth/AuthScreen'));
export const SignedInApp = firstScreen(() => import('./SignedInApp'));
