export type LiveActivityKind =
  | 'chat'
  | 'widget-create'
  | 'widget-edit'
  | 'dashboard-change'
  | 'report-build'
  | 'agent';

/** What a live activity shows at this moment. */
export type LiveActivityState = {
  phase: 'working' | 'success' | 'failure';
  title: string;
  detail: string;
  step: number;
  totalSteps: number;
  actionLabel: string;
  status?: string;
};

export type LiveActivityStart = {
  jobId: string;
  orgId: string;
  kind: LiveActivityKind;
  title: string;
  detail: string;
  deepLink: string;
  /** Labels for states that the phone or the service shows while the app isn't running. */
  labels: Record<string, string>;
  state: LiveActivityState;
};

/** Where the service can reach one live activity. */
export type LiveActivityPushToken = {
  activityId: string;
  pushToken: string;
  jobId: string;
  orgId: string;
  environment: string;
  kind: string;
};

/** What the client calls on its own native module. Every member past the first four may be missing from an older build. */
export type WidgetsModule = {
  homescreenDir(): string | null;
  reloadTimelines(): void;
  clearHomescreenData(): void;
  addListener(
    event: 'onLiveActivityPushToken',
    handler: (token: LiveActivityPushToken) => void,
  ): { remove(): void };
  supportsTextSelectionMenu?: unknown;
  supportsReportLiveActivity?: unknown;
  supportsNativeWidgetSystemZoom?: unknown;
  accelerateClosingWidgetZoom?(): Promise<boolean>;
  requestHomescreenPin?(widgetId: string, family: 'medium' | 'large'): Promise<boolean>;
  installNativeTabBarAppearance?(): void;
  removeNativeTabBarAppearance?(): void;
  endAllLiveActivities?(): Promise<void>;
  previewFile?(fileUri: string): Promise<boolean>;
  startLiveActivity?(start: LiveActivityStart): Promise<string | null>;
  updateLiveActivity?(activityId: string, state: LiveActivityState): Promise<void>;
  endLiveActivity?(activityId: string, state: LiveActivityState): Promise<void>;
  dismissViewedChatLiveActivities?(orgId: string): Promise<void>;
  dismissLiveActivity?(first: string, second: string): Promise<void>;
  liveActivityPushTokens?(): LiveActivityPushToken[];
};
