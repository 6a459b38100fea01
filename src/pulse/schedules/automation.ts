import type { ReportOrientation, ScheduleAvatar } from '@/api/assistant/reportSchedules';
import type { TextKey } from '@/i18n/dictionary';

export const REPORT_THEME_PRESETS = [
  'poster',
  'aurora',
  'lime',
  'paper',
  'pastel',
  'terracotta',
  'mono',
] as const;
export type ReportThemePreset = (typeof REPORT_THEME_PRESETS)[number];
export const DEFAULT_REPORT_THEME: ReportThemePreset = 'poster';

export type ScheduleAvatarValue = ScheduleAvatar;
export const DEFAULT_AVATAR: ScheduleAvatarValue = { icon: 'report', text: null, color: 'blue' };

export type ReportSettings = {
  /** One of `CADENCES`, or a newer one of the service's, which is kept as it came. */
  cadence: string;
  /** "07:05" */
  time: string;
  /** The service sends weekly and monthly reports on fixed days. */
  weekday: 'monday';
  monthDay: 1;
  prompt: string;
  presentationEnabled: boolean;
  orientation: ReportOrientation;
  /** Null exactly when `themeId` is set. A preset that this client doesn't know is kept as it came. */
  themePreset: string | null;
  themeId: string | null;
};

export const DEFAULT_REPORT: ReportSettings = {
  cadence: 'daily',
  time: '09:00',
  weekday: 'monday',
  monthDay: 1,
  prompt: '',
  presentationEnabled: true,
  orientation: 'portrait',
  themePreset: DEFAULT_REPORT_THEME,
  themeId: null,
};

export type EventSettings = {
  metric: string;
  condition: 'above' | 'below' | 'changed';
  /** A value or a percentage, as typed. */
  threshold: string;
  messagePrompt: string;
  /** The shortest interval between two messages. */
  cooldown: '15m' | '1h' | '6h' | '24h';
};

/** The service has scheduled reports only; event notifications exist in the offline demo. */
export type AutomationKind = 'scheduled_report' | 'event_notification';

type Shared = {
  kind: AutomationKind;
  /** The offline demo names its points by text keys. */
  scopeKeys: TextKey[];
  pointIds: string[];
  recipientIds: string[];
  report?: ReportSettings;
  event?: EventSettings;
};

/** An entry of the schedule list. */
export type Automation = Shared & {
  id: string;
  titleKey: TextKey;
  customTitle?: string;
  status: 'active' | 'paused';
  avatar?: ScheduleAvatarValue;
};

/** What a form edits. */
export type AutomationDraft = Shared & {
  name: string;
  active: boolean;
  avatar: ScheduleAvatarValue;
};

export type ReportDraft = AutomationDraft & { report: ReportSettings };
