/*
 * Renders two optional slots as parts and hands the views they report back as jobs and inline. A
 * request to edit comes in through open: without inline editing it goes to openEditor, with it to
 * the reported inline view, and if there is none yet it is remembered in awaited until one
 * arrives. The caller has to mount parts, because both views come only through the onChange
 * callbacks of the elements in it.
 */
import { useEffect, useState } from 'react';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { apiEnabled } from '@/platform/network/service';
import { useIsSupportTeam } from '@/session/me';
import type { Period } from '../../periods/usePeriod';
import type { DashboardFeatures, EditorOptions, ShownDashboard } from '../features';
import type { ChangeJobsView, InlineEditorView } from './editorSlots';

type Feed = {
  features: DashboardFeatures;
  orgId: string | null;
  shown: ShownDashboard | null;
  period: Period;
  widgets: readonly LiveWidget[];
  loadFailed: boolean;
  mayManage: boolean;
  reordering: boolean;
  /** The first cards are still on their way; nothing else may compete with them. */
  isPending: boolean;
  isHomeOnTop: boolean;
};

const ignore = () => {};

/** The AI editor on the dashboard screen: running jobs for everyone, the inline editor for the support team. */
export function useFeedEditor({ features, shown, period, isPending, isHomeOnTop, ...feed }: Feed) {
  const { ChangeJobs, InlineEditor, openEditor } = features;
  const t = useT();
  const [jobs, setJobs] = useState<ChangeJobsView | null>(null);
  const [inline, setInline] = useState<InlineEditorView | null>(null);
  /** The editor was asked for before its code had loaded. */
  const [awaited, setAwaited] = useState(false);
  // The hook stands first in the condition so that it runs on every render; behind one of the
  // other operands, short-circuiting could skip it and break the order of hooks.
  const inlineEditing =
    useIsSupportTeam() && apiEnabled && feed.mayManage && InlineEditor !== undefined;
  const kind = period.selection.period;

  // Fetches the code of the slots only once the cards are there and the home screen is on top. The
  // inline editor's code is left out for those who would get openEditor instead.
  useEffect(() => {
    if (isPending || !apiEnabled || !isHomeOnTop) return;
    ChangeJobs?.preload();
    if (inlineEditing) InlineEditor?.preload();
  }, [isPending, isHomeOnTop, inlineEditing, ChangeJobs, InlineEditor]);

  // A report of null clears inline but leaves awaited set, so the request survives until a real
  // view comes. Clearing awaited before entering makes one request enter only once, however often
  // the view reports itself afterwards.
  const onInlineChange = useStableCallback((view: InlineEditorView | null) => {
    setInline(view);
    if (!view || !awaited) return;
    setAwaited(false);
    view.enter();
  });

  function open(options: EditorOptions) {
    if (!shown) return;
    if (!inlineEditing) openEditor?.(options, shown);
    else if (inline) inline.enter();
    else setAwaited(true);
  }

  const periodName = period.isRange ? shown?.query.label : t(`period.${kind}`).toLocaleLowerCase();
  // A new array on each render, so a slot that compares it by identity sees a change every time.
  const widgetIds = feed.widgets.map(({ id }) => id);
  const parts = (
    <>
      {ChangeJobs && (
        <ChangeJobs
          wanted={false}
          onMissing={ignore}
          orgId={feed.orgId}
          dashboardId={shown?.dashboard.id}
          period={kind}
          widgetIds={widgetIds}
          polling={isHomeOnTop}
          onChange={setJobs}
        />
      )}
      {inlineEditing && InlineEditor && shown && (
        <InlineEditor
          wanted={awaited}
          onMissing={() => setAwaited(false)}
          orgId={shown.orgId}
          dashboardId={shown.dashboard.id}
          query={shown.query}
          widgetIds={isPending || feed.loadFailed ? null : widgetIds}
          enabled={!feed.reordering}
          caption={`${shown.dashboard.name} · ${periodName}`}
          onChange={onInlineChange}
        />
      )}
    </>
  );

  return { jobs, inline, open, parts };
}
