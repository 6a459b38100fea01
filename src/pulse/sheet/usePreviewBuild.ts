/*
 * Runs a report build in two stages: start sends the draft and stores the preview it gets back,
 * and the effect then polls that preview for as long as it is still building. The request state
 * covers the sending, the preview's own status covers the build, and the returned flags merge the
 * two. A token in a ref ties each reply to its start, so forget can drop one that is under way.
 */
import { useEffect, useRef, useState } from 'react';
import type { ReportPreview } from '@/api/assistant/reportSchedules';
import { failureMessage } from '@/api/errors';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';
import { t } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { sessionGuard } from '@/lib/state/sessionReset';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import type { AutomationDraft } from '../schedules/automation';
import { isBuilding } from '../schedules/reportBuildActivity';
import type { ScheduleSheetProps } from './sheetProps';

type Props = Pick<ScheduleSheetProps, 'visible' | 'initialPreview' | 'onPreview' | 'onGetPreview'>;

export type PreviewBuild = ReturnType<typeof usePreviewBuild>;

/** Starts a report's preview and polls it to its end while the sheet is visible. */
export function usePreviewBuild(
  { visible, initialPreview, onPreview, onGetPreview }: Props,
  pollMs: number,
  pollAfterFailureMs = pollMs,
) {
  const [preview, setPreview] = useState<ReportPreview | null>(initialPreview ?? null);
  const [request, setRequest] = useState<'none' | 'running' | 'failed' | 'done'>('none');
  const [failure, setFailure] = useState<string | null>(null);
  // A ref and not state, so that a second start in the same tick already sees the first.
  const running = useRef<object | null>(null);
  const isMounted = useMountGuard();

  // Depending on the id alone lets polled updates of the same preview through without restarting
  // the effect. Hiding the sheet or finishing the build makes it undefined, and the cleanup aborts
  // the polling.
  const polledId = visible && isBuilding(preview) ? preview?.id : undefined;
  useEffect(() => {
    if (!polledId || !onGetPreview) return undefined;
    const polling = new AbortController();
    const last = { failed: false };
    void pollUntilDone(
      () => {
        // Cleared before each request, so one failure lengthens only the wait that follows it.
        last.failed = false;
        return onGetPreview(polledId);
      },
      {
        signal: polling.signal,
        waitFirst: true,
        intervalMs: () => (last.failed ? pollAfterFailureMs : pollMs),
        retryOn() {
          last.failed = true;
          return true;
        },
        isDone: (reply) => !isBuilding(reply),
        onUpdate: setPreview,
      },
    );
    return () => polling.abort();
  }, [polledId, onGetPreview, pollMs, pollAfterFailureMs]);

  // The build view invites closing the sheet, which on a weak connection comes before the reply.
  const reportUnseenFailure = useStableCallback(() => {
    // Checked when the failure arrives, not when the start was made. With the sheet open, the
    // failed flag is there to show it instead.
    if (!visible || !isMounted()) notifyFailed(t('schedule.failed'), 'tabbar');
  });

  /** Resolves to whether the service took the draft. */
  async function start(draft: AutomationDraft) {
    if (!onPreview || running.current) return false;
    const isSameSession = sessionGuard();
    const mine = {};
    running.current = mine;
    setRequest('running');
    const reply = await onPreview(draft).catch((error: unknown) => {
      setFailure(failureMessage(error));
      return null;
    });
    // After forget, or a newer start, this reply must touch neither the preview nor the request
    // state. The result still tells the caller whether the draft was taken.
    if (running.current !== mine) return reply !== null;
    running.current = null;
    if (reply) setPreview(reply);
    else if (isSameSession()) reportUnseenFailure();
    setRequest(reply ? 'done' : 'failed');
    return reply !== null;
  }

  return {
    preview,
    begun: request !== 'none' || preview !== null,
    starting: request === 'running',
    failed: request === 'failed' || preview?.status === 'failed',
    /** Why it could not be started. */
    failure: request === 'failed' ? failure : null,
    start,
    /** Forgets the preview, and a start that is still under way. */
    forget() {
      running.current = null;
      setRequest('none');
      setPreview(null);
    },
  };
}
