/*
 * Defines the state of a widget chat and the values it starts from. A chat begins idle, passes
 * through "confirming" if the widget is new, and goes from "thinking" to "answered" or "error".
 * `NO_PROGRESS` holds the fields that belong to a single request, so the first state and each
 * later request reset the same set.
 */
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import type { WidgetSurface } from '@/api/dashboards/period';
import type { WidgetAgentJob } from '@/api/dashboards/widgetJobs';
import type { WidgetVersion } from '@/api/dashboards/widgetVersions';

export type WidgetChatTarget =
  | { kind: 'widget'; widgetId: string; title: string }
  | { kind: 'create' };

export type NumberedVersion = WidgetVersion & { v: number };

export type WidgetChatState = {
  phase: 'idle' | 'confirming' | 'thinking' | 'error' | 'answered';
  /** Null until a new widget has been created. */
  widgetId: string | null;
  title: string;
  widget: LiveWidget | null;
  /** Newest first. */
  versions: NumberedVersion[];
  /** The version made by this chat's latest job. */
  ownVersionId: string | null;
  surface: WidgetSurface;
  request: string;
  /**
   * Null before the first request, and after a resume until the job reports its own time.
   */
  requestedAt: string | null;
  respondedAt: string | null;
  durationMs: number | null;
  steps: string[];
  review: WidgetAgentJob['review_progress'];
  notice: string;
  answer: string;
  failure: string;
};

/** What each new request starts from. */
export const NO_PROGRESS = {
  respondedAt: null,
  durationMs: null,
  steps: [],
  review: null,
  notice: '',
  answer: '',
  failure: '',
  ownVersionId: null,
} satisfies Partial<WidgetChatState>;

export function initialChatState(
  target: WidgetChatTarget,
  surface: WidgetSurface,
): WidgetChatState {
  // A chat for a new widget starts without an id or title; both come with the finished job.
  const { widgetId, title } = target.kind === 'widget' ? target : { widgetId: null, title: '' };
  return {
    ...NO_PROGRESS,
    phase: 'idle',
    widgetId,
    title,
    widget: null,
    versions: [],
    surface,
    request: '',
    requestedAt: null,
  };
}

/**
 * The length serves as the newest number, so the list must be complete and newest first: three
 * entries get 3, 2, 1.
 */
export function numberedVersions(list: readonly WidgetVersion[]): NumberedVersion[] {
  return list.map((version, index) => ({ ...version, v: list.length - index }));
}
