import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import type { Dashboard } from '@/dashboards/dashboard';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import type { DashboardQuery } from '../periods/dashboardQuery';
import type { ChangeJobsProps, InlineEditorProps, LazyPart } from './editor/editorSlots';
import type { SourceFrame } from './sourceFrame';

/** The current dashboard and period, for whatever opens from it. */
export type ShownDashboard = {
  orgId: string;
  dashboard: Dashboard;
  selection: PeriodSelection;
  query: DashboardQuery;
};

export type EditorOptions = { focusWidgetId?: string };

/** A tapped card, and how to restore its screen reader focus. */
export type OpenedCard = {
  widget: LiveWidget;
  frame: SourceFrame;
  /** The top padding of its content. */
  paddingTop: number;
  restoreFocus: () => void;
};

/**
 * Slots that higher layers add to the dashboard screen; the home screen passes them in. A missing slot hides its
 * control.
 */
export type DashboardFeatures = {
  ChangeJobs?: LazyPart<ChangeJobsProps>;
  InlineEditor?: LazyPart<InlineEditorProps>;
  /** Opens the editor screen, for those who don't get the inline editor. */
  openEditor?: (options: EditorOptions, shown: ShownDashboard) => void;
  /** Builds the first dashboard. */
  createWithAi?: () => void;
  askInChat?: (question: string) => void;
  openSettings?: (shown: ShownDashboard) => void;
};
