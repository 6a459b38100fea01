import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { refreshDashboards } from '@/dashboards/dashboards';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';
import { useActiveChangeJob } from '../activeJobs/activeChangeJobs';
import { changeJobIndicator } from '../activeJobs/buildingWidgets';
import { isWorking } from '../changeChat/changeChatState';
import { useDashboardChangeChat } from '../changeChat/useDashboardChangeChat';
import { feedKeyOf } from '../comments/feedComments';
import type { EditorContext } from './dashEditor';

/** How long sent pins show that they are done. */
const DONE_MS = 6000;

/** Runs the change chat for the editor's docks. It polls only while someone is looking or a job is under way. */
export function DashEditorChat({ editor, orgId, dashboardId, query }: EditorContext) {
  const { open, settled, sheetWidgetId } = editor.ui.useValue();
  const needsNews = editor.chat.useSelector((published) => !published?.loaded || published.busy);
  const inView = useSceneActive() || sheetWidgetId !== null;
  const [comments] = useState(() =>
    editor.createCommentSource(feedKeyOf(orgId, dashboardId, query.period)),
  );
  const chat = useDashboardChangeChat({
    orgId,
    dashboardId,
    query,
    comments,
    polling: inView && (settled || needsNews),
    onCreated() {
      notifyLiveWidgetsChanged(dashboardId);
      // The first job gives a new dashboard its name.
      refreshDashboards().catch(() => {});
    },
  });
  const { mode, isQuestion, loaded, forgetRefusal } = chat;
  const jobId = chat.job?.id;

  useLayoutEffect(() => editor.chat.set(chat), [editor, chat]);
  useLayoutEffect(() => () => editor.chat.set(null), [editor]);
  useEffect(() => {
    if (!open) forgetRefusal();
  }, [open, forgetRefusal]);

  useEffect(() => {
    if (!loaded || isWorking(mode) || mode === 'asking') return undefined;
    if (mode !== 'done' || isQuestion) return editor.clearSent();
    editor.patch({ sentPhase: 'done' });
    const timer = setTimeout(editor.clearSent, DONE_MS);
    return () => clearTimeout(timer);
  }, [editor, loaded, mode, isQuestion, jobId]);

  // A result that was seen isn't shown again after the editor was closed.
  const seenJobId = useRef<string | null>(null);
  useEffect(() => {
    if (mode !== 'done' && mode !== 'error') {
      // A retried job keeps its id, but its next result is news again.
      seenJobId.current = null;
      if (jobId) editor.patch({ dismissedJobId: null });
    } else if (open) seenJobId.current = jobId ?? null;
    else if (seenJobId.current) editor.patch({ dismissedJobId: seenJobId.current });
  }, [editor, open, mode, jobId]);

  const indicator = changeJobIndicator(useActiveChangeJob(dashboardId), query.period);
  const wasBusy = useRef(false);
  useEffect(() => {
    if (wasBusy.current && !indicator && !editor.ui.get().open) editor.patch({ unread: true });
    wasBusy.current = indicator === 'busy';
  }, [editor, indicator]);

  return null;
}
