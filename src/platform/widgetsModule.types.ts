/** What the client calls on its own native module. Every member past the first four may be missing from an older build. */
export type WidgetsModule = {
  homescreenDir(): string | null;
  reloadTimelines(): void;
  clearHomescreenData(): void;
  addListener(event: string, handler: (record: never) => void): { remove(): void };
  supportsTextSelectionMenu?: unknown;
  supportsReportLiveActivity?: unknown;
  supportsNativeWidgetSystemZoom?: unknown;
  accelerateClosingWidgetZoom?(): Promise<boolean>;
  requestHomescreenPin?(widgetId: string, family: 'medium' | 'large'): Promise<boolean>;
  installNativeTabBarAppearance?(): void;
  removeNativeTabBarAppearance?(): void;
  endAllLiveActivities?(): Promise<void>;
  previewFile?(fileUri: string): Promise<boolean>;
  startLiveActivity?(start: object): Promise<string | null>;
  updateLiveActivity?(activityId: string, state: object): Promise<void>;
  endLiveActivity?(activityId: string, state: object): Promise<void>;
  dismissViewedChatLiveActivities?(orgId: string): Promise<void>;
  dismissLiveActivity?(first: string, second: string): Promise<void>;
  liveActivityPushTokens?(): object[];
};
