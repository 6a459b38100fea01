/*
 * Wraps the dashboard screen for loading on demand, behind a spinner.
 */
import { firstScreen } from '../../ui/lazy/lazyScreen';
import { ScreenSpinner } from '../../ui/lazy/ScreenSpinner';

export const LazyDashboardScreen = firstScreen(
  () => import('../../widgets/feed/DashboardScreen'),
  <ScreenSpinner />,
);
