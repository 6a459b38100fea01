import type { ReactNode } from 'react';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import type { PeriodKind } from '@/api/dashboards/period';
import type { lazySheet } from '@/ui/lazy/lazySheet';
import type { DetailEditor } from '../../detail/detailEditor';
import type { WidgetCommentPort } from '../../host/page/commentPort';
import type { LibraryEditor } from '../../library/libraryEditor';
import type { DashboardQuery } from '../../periods/dashboardQuery';

/** The AI editor lives in a higher layer and loads late. Its parts report to the screen through `onChange`. */
export type LazyPart<Props extends object> = ReturnType<typeof lazySheet<Props>>;

export type ChangeJobsProps = {
  orgId: string | null;
  dashboardId: string | undefined;
  period: PeriodKind;
  widgetIds: readonly string[];
  polling: boolean;
  onChange: (view: ChangeJobsView) => void;
};

/** What the screen shows of running change jobs. */
export type ChangeJobsView = {
  /** Set while a job works on the shown dashboard and period. */
  indicator: 'busy' | 'attention' | null;
  placeholders: ReactNode;
  updatingIds: ReadonlySet<string>;
  renderChip: (dashboardId: string) => ReactNode;
};

export type InlineEditorProps = {
  orgId: string;
  dashboardId: string;
  query: DashboardQuery;
  /** Null while the feed's widgets are not known. */
  widgetIds: readonly string[] | null;
  /** False while the feed is being reordered. */
  enabled: boolean;
  /** Names the dashboard and period in the editor's header. */
  caption: string;
  onChange: (view: InlineEditorView | null) => void;
};

export type InlineEditorView = {
  open: boolean;
  /** A job ended while the editor was closed. */
  unread: boolean;
  enter: () => void;
  /** Replaces the header's first row. */
  header: ReactNode;
  /** Extra room below the last card. */
  footerSpace: number;
  /** Moves the feed up, to keep a pin above the keyboard. */
  shift: number;
  cards: CardEditor;
  detail: DetailEditor;
  library: LibraryEditor;
};

export const EDITOR_SHIFT_MS = 180;

/** The inline editor's part of each card. */
export type CardEditor = {
  port: (widgetId: string) => WidgetCommentPort;
  /** Lets the editor open the card's detail; returns the unregister function. */
  registerOpen: (widgetId: string, open: () => void) => () => void;
  renderPins: (widget: LiveWidget) => ReactNode;
  renderFooter: (widget: LiveWidget) => ReactNode;
};
