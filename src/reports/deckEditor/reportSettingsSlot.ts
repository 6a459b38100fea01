import { createContext, type ReactNode } from 'react';

export type ReportSettingsPanelProps = {
  visible: boolean;
  scheduleId: string | null;
  onClose: () => void;
};

/**
 * Renders the settings of the schedule that produced a report. Schedules live in a higher layer, so whoever shows
 * a notification provides this; without it the deck editor has no settings button.
 */
export const ReportSettingsSlot = createContext<
  ((props: ReportSettingsPanelProps) => ReactNode) | null
>(null);
