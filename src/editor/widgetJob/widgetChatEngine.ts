/*
 * Drives a widget chat from a request to an answer and publishes each step in one store. A request
 * is recorded, started with retries, polled until it ends and then settled, which reloads the
 * widget and its versions. Reopening a chat enters the same path at the polling step, using the
 * stored record. One abort controller marks the run being followed; a new request or a reopening
 * replaces it, and code that resumes after an await checks its signal before it touches the phase.
 * Record, start and polling share one id chosen here, so a job can be followed even when the reply
 * to its start was lost.
 */
import type { PeriodParams, WidgetSurface } from '@/api/dashboards/period';
import type { WidgetAgentJob } from '@/api/dashboards/widgetJobs';
import { widgets } from '@/api/dashboards/widgets';
import { isRetryableJobError } from '@/api/jobs/jobLoop';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';
import { startWithRetry } from '@/api/jobs/startJob';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { errorCodeOf } from '@/lib/errorCode';
import { newProgressId } from '@/lib/progressId';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import type { AiLiveActivity } from '@/session/liveActivity';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import type { ToastPlacement } from '@/ui/feedback/toast';
import { failure, success } from '@/ui/tokens/haptics';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';
import { requestScope } from '../changeChat/requestScope';
import {
  clearPendingWidgetJob,
  loadPendingWidgetJob,
  savePendingWidgetJob,
  type PendingWidgetJob,
} from './pendingWidgetJob';
import {
  NO_PROGRESS,
  numberedVersions,
  type NumberedVersion,
  type WidgetChatState,
} from './widgetChatState';
import {
  beginWidgetActivity,
  editPlanLabel,
  finishWidgetActivity,
  hasEnded,
  jobTimes,
  scopeNotice,
  widgetJobFailure,
} from './widgetJob';

type Place = { orgId: string; dashboardId: string };

/** Read again for every request. */
type Context = { period: PeriodParams; onCreated?: () => void };

/**
 * A run picked up by `resume` has no `activity`, which is why calls to it are optional.
 */
type Run = { record: PendingWidgetJob; signal: AbortSignal; activity?: AiLiveActivity };

/** One widget's conversation: asks the widget agent, follows its job, and picks the job up again after a restart. */
export function createWidgetChatEngine(
  { orgId, dashboardId }: Place,
  initial: WidgetChatState,
  context: () => Context,
) {
  const state = createStore(initial);
  const patch = (changes: Partial<WidgetChatState>) => patchStore(state, changes);
  // Counted apart from `versionLoads`, so that loading versions alone does not outdate a widget
  // load still under way.
  const widgetLoads = createLatestRequest();
  const versionLoads = createLatestRequest();
  let following = new AbortController();

  // Ends the following of the previous run, so that two runs do not write to the state at once.
  // The job on the service is not cancelled by this.
  function takeOver(): AbortSignal {
    following.abort();
    following = new AbortController();
    return following.signal;
  }

  function subject() {
    const { widgetId } = state.get();
    return { orgId, dashboardId, operation: widgetId ? 'edit' : 'create', widgetId } as const;
  }

  // Rejects when the load fails; `reload` absorbs that. A reply without this widget leaves the
  // shown one in place.
  async function reloadWidget(id: string) {
    const isLatest = widgetLoads.begin();
    const reply = await widgets.run(orgId, dashboardId, { ...context().period, widget_id: id });
    const widget = reply.widgets.find((one) => one.id === id);
    if (widget && isLatest()) patch({ widget });
  }

  async function reloadVersions(id = state.get().widgetId) {
    if (!id) return;
    // If load A begins before load B but ends after it, A is dropped and the newer list stays.
    const isLatest = versionLoads.begin();
    const list = await widgets.versions(orgId, dashboardId, id).catch(() => null);
    if (list && isLatest()) patch({ versions: numberedVersions(list) });
  }

  /** Never rejects: what fails to load stays as it was. */
  async function reload(id = state.get().widgetId) {
    if (id) await Promise.allSettled([reloadWidget(id), reloadVersions(id)]);
  }

  async function fail({ record, signal, activity }: Run, code?: string) {
    const text = widgetJobFailure(code);
    // Done before the signal is checked: a job known to have failed must not be resumed, even if
    // the chat has closed meanwhile.
    await clearPendingWidgetJob(record.id);
    void activity?.fail('', text, t('editor.liveActivityOpen'));
    if (signal.aborted) return;
    patch({ phase: 'error', failure: text });
    failure();
  }

  function showProgress({ activity }: Run, job: WidgetAgentJob) {
    activity?.handoffToServer();
    // Fields that the job lacks are left out, so the earlier time, notice and steps stay. `review`
    // is written on each update.
    patch({
      review: job.review_progress,
      ...(job.created_at && { requestedAt: job.created_at }),
      ...(job.edit_plan && { notice: editPlanLabel(job.edit_plan) }),
      ...(job.steps.length > 0 && { steps: job.steps }),
    });
    const step = job.steps.at(-1);
    if (step) void activity?.update(step, job.steps.length);
  }

  async function settle(run: Run, job: WidgetAgentJob) {
    const { record, signal, activity } = run;
    const { result } = job;
    // An edit keeps its own widget id, while a creation learns it from the result. Success without
    // a result or an id is handled as a failure.
    const widgetId = record.widgetId ?? result?.widget_id;
    if (job.status === 'failed' || !result || !widgetId) return fail(run, job.error?.code);
    await clearPendingWidgetJob(record.id);
    patch({
      ...jobTimes(job, state.get().requestedAt, serviceDate()),
      ownVersionId: result.version_id,
    });
    // Awaited before the phase changes, so the new widget and versions, if they load, are in the
    // state when the answer appears.
    await reload(widgetId);
    // The widget has changed even if the chat was closed meanwhile.
    notifyLiveWidgetsChanged(dashboardId);
    if (signal.aborted) return;

    // Empty titles are skipped as well: first the result, then the loaded widget, then the title
    // the chat already had.
    const title = result.title || state.get().widget?.title || state.get().title;
    patch({ phase: 'answered', widgetId, title, answer: result.answer, notice: scopeNotice(job) });
    if (activity) finishWidgetActivity(activity, record, title);
    success();
    // Comes last, when the state already holds the new `widgetId`; from then on `subject`
    // describes an edit.
    if (record.operation === 'create') context().onCreated?.();
  }

  // `started` is missing for a resumed job and for a start whose reply was lost; both are polled
  // by the record's id. A job that had already ended in the start reply is settled without
  // polling.
  async function follow(run: Run, started?: WidgetAgentJob) {
    const { record, signal } = run;
    const onUpdate = (job: WidgetAgentJob) => showProgress(run, job);
    if (started) onUpdate(started);
    try {
      const job =
        started && hasEnded(started)
          ? started
          : await pollUntilDone(() => widgets.agentJob(orgId, record.id), {
              signal,
              isDone: hasEnded,
              onUpdate,
            });
      if (job && !signal.aborted) await settle(run, job);
    } catch {
      // An aborted run is left alone, so its record remains for the next chat. Other errors end
      // with the general failure text.
      if (!signal.aborted) await fail(run);
    }
  }

  function start({ id, widgetId, question, preview_surface }: PendingWidgetJob) {
    // Retries send the same `progress_id`, because `ask` creates the record once and `start`
    // merely reads it.
    const body = { prompt: question, progress_id: id };
    return widgetId
      ? widgets.startEditJob(orgId, dashboardId, widgetId, {
          ...body,
          ...requestScope(preview_surface),
        })
      : widgets.startCreateJob(orgId, dashboardId, {
          ...body,
          period_type: context().period.period,
        });
  }

  // `confirm` passes no time and so keeps the one stored by `send`.
  async function ask(request: string, requestedAt = state.get().requestedAt) {
    const { phase, surface, widgetId, title } = state.get();
    // No await stands between this check and the patch below, so of two calls in a row the second
    // one stops here.
    if (phase === 'thinking') return;
    patch({ ...NO_PROGRESS, phase: 'thinking', request, requestedAt });
    // A new widget is requested for both surfaces, an edit for the surface currently chosen.
    const record: PendingWidgetJob = {
      id: newProgressId(),
      ...subject(),
      question: request,
      ...requestScope(surface, widgetId ? surface : 'both'),
    };
    const run = { record, signal: takeOver(), activity: beginWidgetActivity(record, title) };
    // Taken before the first await, so that a session reset during the save is noticed and no job
    // is started.
    const isSameSession = sessionGuard();
    // Saved first: the service may take the job although its reply never arrives.
    await savePendingWidgetJob(record);
    if (!isSameSession()) return;

    let started: WidgetAgentJob | undefined;
    try {
      started = await startWithRetry(() => start(record));
    } catch (error) {
      // A retryable error that outlasts the retries leaves `started` undefined, and polling then
      // finds out whether the job exists. Other errors fail at once.
      if (!isRetryableJobError(error)) return fail(run, errorCodeOf(error));
    }
    await follow(run, started);
  }

  async function resume(signal: AbortSignal) {
    const record = await loadPendingWidgetJob(subject());
    // During the load the chat may have been closed or a new request may have taken over; either
    // aborts this signal.
    if (!record || signal.aborted) return;
    // The request time is unknown here and stays null until a job update brings `created_at`.
    patch({
      ...NO_PROGRESS,
      phase: 'thinking',
      request: record.question,
      requestedAt: null,
      steps: [t('editor.restoredServerJob')],
      ...(['mobile', 'desktop'].includes(record.preview_surface) && {
        surface: record.preview_surface,
      }),
    });
    await follow({ record, signal });
  }

  return {
    state,
    reload,
    reloadVersions,
    /** Resumes a pending job. The returned function stops following; the job and its record stay. */
    open() {
      void resume(takeOver());
      // Reads `following` when it is called, so it also stops a run that began after the chat was
      // opened.
      return () => following.abort();
    },
    /** An edit starts at once; a new widget is confirmed first. */
    async send(request: string) {
      const { widgetId, phase } = state.get();
      const now = serviceDate().toISOString();
      if (widgetId) await ask(request, now);
      else if (phase !== 'thinking') patch({ phase: 'confirming', request, requestedAt: now });
    },
    confirm: () => ask(state.get().request),
    // The request text stays in the state; only the phase goes back.
    refine: () => patch({ phase: 'idle' }),
    setSurface: (surface: WidgetSurface) => patch({ surface }),
    /** False when it failed; a toast says so either way. */
    async rollback({ id, v }: NumberedVersion, placement: ToastPlacement): Promise<boolean> {
      const { widgetId } = state.get();
      if (!widgetId) return false;
      const { ok } = await saveWithFeedback(
        () => widgets.rollback(orgId, dashboardId, widgetId, id),
        { saved: t('editor.rolledBackToast', { v }), placement },
      );
      if (!ok) return false;
      // Never rejects, so a rollback that was saved returns true even when the fresh data fails to
      // load.
      await reload();
      notifyLiveWidgetsChanged(dashboardId);
      return true;
    },
  };
}

export type WidgetChatEngine = ReturnType<typeof createWidgetChatEngine>;
