import type { ReactNode } from 'react';
import {
  ReportSettingsSlot,
  type ReportSettingsPanelProps,
} from '@/reports/deckEditor/reportSettingsSlot';
import { lazySheet } from '@/ui/lazy/lazySheet';

const Panel = lazySheet(() => import('./ReportSettingsPanel'));

function renderPanel(props: ReportSettingsPanelProps) {
  return <Panel {...props} />;
}

/** Gives the deck editor of any report shown inside it the settings of that report's schedule. */
export function ReportSettingsProvider({ children }: { children: ReactNode }) {
  return <ReportSettingsSlot value={renderPanel}>{children}</ReportSettingsSlot>;
}
