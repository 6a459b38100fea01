import { LazyDashboardScreen } from './LazyDashboardScreen';
import { prefetchFirstDashboard } from '../../widgets/live/prefetchFirstDashboard';

/** Requests the first screen's code and data while the boot is still running. */
export function prefetchHome(localeReady: Promise<void>) {
  // The service words its replies in the language of the request.
  void localeReady.then(prefetchFirstDashboard);
  LazyDashboardScreen.preload();
}
