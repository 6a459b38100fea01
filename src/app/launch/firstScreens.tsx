import { firstScreen } from '@/ui/lazy/lazyScreen';
import { BootLoading } from '../boot/BootLoading';

/** The possible first screens; the likely ones are preloaded before the session is known. */
export const TrainingDemoFlow = firstScreen(() => import('@/tour/TrainingDemoFlow'));
export const AuthScreen = firstScreen(() => import('../auth/AuthScreen'));
/**
 * The dashboard is part of it, not lazy in turn: what it shares with the features loaded from it would otherwise
 * be split into dozens of tiny chunks.
 */
export const SignedInApp = firstScreen(() => import('./SignedInApp'), <BootLoading />);
