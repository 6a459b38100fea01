/** Every route of the signed-in app with its params. `app/navigation/routeTable.ts` says which screen shows it. */
export type RouteParams = {
  home: undefined;
  'widget-detail': {
    widgetId?: string;
    sourceIdentifier: string;
    sourceWidth: number;
    sourceHeight: number;
    sourcePaddingTop?: number;
    title: string;
    detailHtml: string;
    dark: boolean;
    surfaceGradient?: { base: string; end: string; angle: number };
    snapshotUri?: string;
    /** Both are given when the widget may be edited. */
    editorQuery?: unknown;
    dashboardId?: string;
  };
  'widget-variants': {
    orgId: string;
    dashboardId: string;
    widgetId: string;
    title: string;
    surface: 'mobile' | 'desktop';
    query: {
      period: 'day' | 'week' | 'month' | 'custom';
      target_date?: string;
      date_start?: string;
      date_end?: string;
    };
  };
  'ai-editor':
    | { query?: unknown; dashboardId?: string; focusWidgetId?: string; initialPrompt?: string }
    | undefined;
  'report-presentation': { item: unknown; sourceIdentifier?: string; initialEditing?: boolean };
  'widget-editor': { query: unknown; widgetId: string };
  'dash-ai': undefined;
  'org-team': { orgId: string };
  'org-data': { orgId: string };
  'org-point': { orgId: string; pointId: string };
  'org-object': { orgId: string; pointId: string };
  'org-source': { orgId: string; id: string; pointId?: string; bindingId?: string };
  'connect-custom': { kind: string; orgId: string; pointId: string };
  'org-dashboards': { orgId: string };
  'dashboard-settings': { orgId: string; dashId: string };
  'org-member': { orgId: string; userId: string };
  'org-member-activity': { orgId: string; userId: string };
  'metric-rules': { orgId: string };
  tariff: { orgId: string };
  'notif-settings': undefined;
  training: undefined;
  'training-demo': undefined;
  'help-chat': undefined;
  'agent-dialog': {
    orgId: string;
    dialogId?: string | null;
    assignmentId?: string | null;
    messageId?: string | null;
    question?: string;
    attachments?: unknown[];
    draft?: string;
    resume?: boolean;
  };
  'agent-tasks': { orgId: string };
  'agent-island': { orgId: string; sourceIdentifier?: string };
  'agent-assignment': { orgId: string; assignmentId: string };
  'agent-memory': { orgId: string };
  pass: { orgId: string; mode: string };
};

/** The stack holds one screen per id; a new dialog has none. */
export function agentDialogRouteId({ dialogId, assignmentId }: RouteParams['agent-dialog']) {
  return dialogId ?? assignmentId ?? undefined;
}

export type RouteName = keyof RouteParams;

export type PushedRouteName = Exclude<RouteName, 'home'>;

/** A route name followed by its params, which can be left out where the route needs none. */
export type RouteArgs<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

/** What a pushed screen can do with its own route. Other routes are opened through `lib/navigation`. */
export type ScreenNavigation = {
  /** Removes this route and no other, even if it isn't on top; a second call does nothing. */
  goBack(): void;
  replace<Name extends PushedRouteName>(...route: RouteArgs<Name>): void;
};

export type ScreenProps<Name extends PushedRouteName> = {
  params: RouteParams[Name];
  navigation: ScreenNavigation;
};
