import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import {
  agentDialogRouteId,
  type PushedRouteName,
  type RouteParams,
  type ScreenProps,
} from '@/lib/routes';
import { reportPresentationOptions } from '@/reports/reportPresentationOptions';

export type Route<Name extends PushedRouteName> = {
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> }>;
  /** Applied over the stack's own options. */
  options?: (settings: { reducedMotion: boolean }) => NativeStackNavigationOptions;
  /** Params with the same id share one screen. */
  getId?: (params: RouteParams[Name]) => string | undefined;
};

const fadeWithoutSwipe = () =>
  ({ animation: 'fade', gestureEnabled: false, fullScreenGestureEnabled: false }) as const;

/** The screen of each route over the home screen. A screen's code is loaded when it is first opened. */
export const ROUTES: { [Name in PushedRouteName]: Route<Name> } = {
  'widget-detail': { load: () => import('./WidgetDetailRoute') },
  'widget-variants': { load: () => import('@/widgets/variants/WidgetVariantsScreen') },
  'ai-editor': { load: () => import('@/editor/AIEditorScreen') },
  'report-presentation': {
    load: () => import('./ReportPresentationRoute'),
    options: ({ reducedMotion }) => reportPresentationOptions(reducedMotion),
  },
  'dash-ai': { load: () => import('@/editor/DashAiScreen') },
  'org-team': { load: () => import('./TeamRoute') },
  'org-data': { load: () => import('@/data/DataScreen') },
  'org-point': { load: () => import('@/data/PointScreen') },
  'org-object': { load: () => import('@/data/ObjectScreen') },
  'org-source': { load: () => import('@/data/SourceDetailScreen') },
  'connect-custom': { load: () => import('@/data/custom/CustomSourceScreen') },
  'org-dashboards': { load: () => import('@/team/OrgDashboardsScreen') },
  'dashboard-settings': { load: () => import('@/team/DashboardSettingsScreen') },
  'org-member': { load: () => import('@/team/MemberScreen') },
  'org-member-activity': { load: () => import('@/team/MemberActivityScreen') },
  'notif-settings': { load: () => import('@/profile/NotifSettingsScreen') },
  training: { load: () => import('@/tour/TrainingScreen') },
  'agent-dialog': {
    load: () => import('@/agent/dialog/AgentDialogScreen'),
    getId: agentDialogRouteId,
  },
  'agent-tasks': { load: () => import('@/agent/assignment/AgentTasksScreen') },
  'agent-island': {
    load: () => import('@/agent/assignment/AgentIslandScreen'),
    // Drags turn the island, so no swipe may close it.
    options: fadeWithoutSwipe,
  },
  'agent-assignment': { load: () => import('@/agent/assignment/AgentAssignmentScreen') },
  'agent-memory': { load: () => import('@/agent/memory/AgentMemoryScreen') },

  // Only the cards of the training screen open these, and it hides them behind "coming soon".
  'training-demo': { load: () => import('@/tour/TrainingDemoScreen') },
  'help-chat': { load: () => import('@/profile/HelpChatScreen') },

  // Nothing opens these yet: widgets are edited in the dashboard's editor, and billing, metric rules and the
  // personal pass aren't offered. Browser tests open them by name.
  'widget-editor': { load: () => import('@/editor/WidgetEditorScreen') },
  'metric-rules': { load: () => import('@/profile/MetricRulesScreen') },
  tariff: { load: () => import('@/profile/TariffScreen') },
  pass: { load: () => import('@/profile/PassScreen'), options: fadeWithoutSwipe },
};
