import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { PushedRouteName, RouteParams, ScreenProps } from '../../lib/routes';
import { plainScreen } from '../../ui/navigation/PlainScreen';

export type Route<Name extends PushedRouteName> = {
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> }>;
  /** Applied over the stack's own options. */
  options?: (settings: { reducedMotion: boolean }) => NativeStackNavigationOptions;
  /** Params with the same id share one screen. */
  getId?: (params: RouteParams[Name]) => string | undefined;
};

const unbuilt = (name: PushedRouteName) => ({ load: async () => ({ default: plainScreen(name) }) });

/** The screen of each route over the home screen. A screen's code is loaded when it is first opened. */
export const ROUTES: { [Name in PushedRouteName]: Route<Name> } = {
  'widget-detail': unbuilt('widget-detail'),
  'widget-variants': unbuilt('widget-variants'),
  'ai-editor': unbuilt('ai-editor'),
  'report-presentation': unbuilt('report-presentation'),
  'widget-editor': unbuilt('widget-editor'),
  'dash-ai': unbuilt('dash-ai'),
  'org-team': { load: () => import('./TeamRoute') },
  'org-data': { load: () => import('../../data/DataScreen') },
  'org-point': { load: () => import('../../data/PointScreen') },
  'org-object': { load: () => import('../../data/ObjectScreen') },
  'org-source': { load: () => import('../../data/SourceDetailScreen') },
  'connect-custom': unbuilt('connect-custom'),
  'org-dashboards': { load: () => import('../../team/OrgDashboardsScreen') },
  'dashboard-settings': { load: () => import('../../team/DashboardSettingsScreen') },
  'org-member': { load: () => import('../../team/MemberScreen') },
  'org-member-activity': { load: () => import('../../team/MemberActivityScreen') },
  'metric-rules': unbuilt('metric-rules'),
  tariff: unbuilt('tariff'),
  'notif-settings': unbuilt('notif-settings'),
  training: { load: () => import('../../tour/TrainingScreen') },
  'training-demo': { load: () => import('../../tour/TrainingDemoScreen') },
  'help-chat': unbuilt('help-chat'),
  'agent-dialog': {
    ...unbuilt('agent-dialog'),
    getId: (params) => params.dialogId ?? params.assignmentId,
  },
  'agent-tasks': unbuilt('agent-tasks'),
  'agent-island': unbuilt('agent-island'),
  'agent-assignment': unbuilt('agent-assignment'),
  'agent-memory': unbuilt('agent-memory'),
  pass: unbuilt('pass'),
};
