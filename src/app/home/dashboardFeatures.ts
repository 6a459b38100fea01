import { askInChat } from '../../session/chatIntents';
import type { DashboardFeatures } from '../../widgets/feed/features';

/** What the features above the dashboard add to it. */
export const DASHBOARD_FEATURES: DashboardFeatures = { askInChat };
