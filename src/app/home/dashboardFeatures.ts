import { openRoute } from '@/lib/navigation';
import { askInChat } from '@/session/intents/chatIntents';
import type { DashboardFeatures } from '@/widgets/feed/features';
import { editorFeatures } from './editorFeatures';

/** What the features above the dashboard add to it. */
export const DASHBOARD_FEATURES: DashboardFeatures = {
  ...editorFeatures,
  askInChat,
  openSettings: ({ orgId, dashboard }) =>
    openRoute('dashboard-settings', { orgId, dashId: dashboard.id }),
};
