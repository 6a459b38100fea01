/**
 * Loads the dashboard screen's module; once loaded, further calls reuse it.
 */
export const loadDashboardScreen = () => import('../../widgets/feed/DashboardScreen');
