import type { ComponentType } from 'react';
import type { LiveWidget } from '../../api/dashboards/liveWidgets';
import type { Dashboard } from '../../dashboards/dashboard';
import type { HomescreenPin } from '../../dashboards/homescreenPins';
import type { PeriodSelection } from '../../lib/periodSelection';
import type { DashboardQuery } from '../periods/dashboardQuery';
import type { CardFrame } from './cardFrame';

/** What is on screen, for whatever opens from there. */
export type ShownDashboard = {
  orgId: string;
  dashboard: Dashboard;
  selection: PeriodSelection;
  query: DashboardQuery;
};

/** The dashboard's name where it is not the one on screen, and the widget to begin with. */
export type EditorOptions = { name?: string; dashboardId?: string; focusWidgetId?: string };

/** A card that was tapped, and how to give it the focus of screen readers back. */
export type OpenedCard = {
  widget: LiveWidget;
  frame: CardFrame;
  /** How far its content stands below its upper edge. */
  paddingTop: number;
  restoreFocus: () => void;
};

/**
 * What features above the dashboard screen add to it; the home screen hands them in. Whatever is left out is not
 * offered: no control leads nowhere.
 */
export type DashboardFeatures = {
  openWidget?: (card: OpenedCard, shown: ShownDashboard) => void;
  /** For a widget whose designs await a choice. */
  chooseDesign?: (widget: LiveWidget, shown: ShownDashboard) => void;
  openEditor?: (options: EditorOptions, shown: ShownDashboard) => void;
  /** Builds the first dashboard. */
  createWithAi?: () => void;
  askInChat?: (question: string) => void;
  openSettings?: (shown: ShownDashboard) => void;
  ShareSheet?: ComponentType<ShownDashboard & { visible: boolean; onClose: () => void }>;
  /** Follows a widget on its way to the phone's home screen. */
  HomescreenPreview?: ComponentType<HomescreenPreviewProps>;
};

export type HomescreenPreviewProps = {
  pin: HomescreenPin;
  phase: HomePinPhase;
  onClose: () => void;
  onRetry: () => void;
};

export type HomePinPhase = 'checking' | 'processing' | 'capturing' | 'error';
