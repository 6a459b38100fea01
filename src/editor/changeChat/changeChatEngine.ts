import { lengthBucket, reportClientError, track } from '@/analytics/analytics';
import type { ChangeAnchor, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { periodDates, type PeriodParams, type WidgetSurface } from '@/api/dashboards/period';
import { widgets } from '@/api/dashboards/widgets';
import { failureMessage } from '@/api/errors';
import { ifShown } from '@/api/sendOnce';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { beginDashboardChangeActivity } from './changeActivity';
import { createChangeChatFeed } from './changeChatFeed';
import { describeChat, editorMode, type ChangeChatState } from './changeChatState';
import { dashboardDraft } from './dashboardDraft';
import { createJobAnnouncer } from './jobAnnouncer';
import { isPromptTooLong, promptTooLongMessage, standInPrompt } from './prompts';
import { requestScope } from './requestScope';
import { rememberSentRequest, takeSentRequest, type EditorRequest } from './sentRequests';

/** Pin comments that go with a request. */
export type CommentSource = {
  take: () => ChangeAnchor[];
  /** The request with the comments last taken was accepted. */
  commit: () => void;
  /** It was stopped. */
  giveBack: (anchors: readonly ChangeAnchor[]) => void;
};

/** What may change while the chat lives; it is read again for every request. */
export type ChangeChatContext = {
  period: PeriodParams | null;
  previewSurface: WidgetSurface;
  comments?: CommentSource;
  onCreated?: () => void;
  isMounted: () => boolean;
};

type Target = { orgId: string; dashboardId: string };

const REFUSALS: Record<string, TextKey> = {
  DASHBOARD_CHANGE_PERIOD_CONFLICT: 'editor.otherPeriodTaskActive',
  WIDGET_EDIT_SCOPE_CONFLICT: 'editor.surfaceScopeConflict',
  WIDGET_PERIOD_OUT_OF_SCOPE: 'editor.widgetOtherPeriod',
};

/** One dashboard's change conversation, and the four things a user can do in it. */
export function createChangeChatEngine(
  { orgId, dashboardId }: Target,
  context: () => ChangeChatContext,
) {
  const state = createStore<ChangeChatState>({
    job: null,
    messages: [],
    serviceBusy: false,
    loaded: false,
    answering: false,
    stopping: false,
    localError: '',
    focusId: null,
  });
  const patch = (changes: Partial<ChangeChatState>) => patchStore(state, changes);
  const draft = dashboardDraft(orgId, dashboardId);
  const isSameSession = sessionGuard();
  const announcer = createJobAnnouncer(dashboardId, () => context().onCreated?.());
  const feed = createChangeChatFeed({
    state,
    load: () => widgets.dashboardChangeChat(orgId, dashboardId, context().period?.period),
    onJob(job, messages) {
      announcer.see(job, messages);
      if (!stopFailed || describeChat(state.get()).stoppable) return;
      stopFailed = false;
      patch({ localError: '' });
    },
  });
  /** A start, answer or retry is in flight. Several composers can send to one chat. */
  let sending = false;
  /** A stop failed; its error is cleared when the job ends anyway. */
  let stopFailed = false;
  /** The error is about a request that was not sent. */
  let refused = false;

  /** Null when there is nothing to send or it can't be sent now. */
  function compose(kind: 'start' | 'answer', text: string, files: readonly ComposerAttachment[]) {
    if (sending || state.get().serviceBusy) return null;
    const taken = context().comments?.take() ?? [];
    const prompt = standInPrompt(kind, text, {
      comments: taken.length > 0,
      attachments: files.length > 0,
    });
    if (!prompt) return null;
    const tooLong = isPromptTooLong(prompt);
    refused = tooLong;
    patch({ localError: tooLong ? promptTooLongMessage(prompt) : '' });
    if (tooLong) return null;
    const request: EditorRequest = {
      text,
      attachments: [...files],
      anchors: taken,
      focusId: state.get().focusId,
    };
    return { prompt, anchors: taken.length > 0 ? taken : undefined, request };
  }

  function accept(
    job: DashboardChangeJob,
    { prompt, anchors, request }: NonNullable<ReturnType<typeof compose>>,
    how: Record<string, string>,
  ) {
    announcer.follow(job);
    context().comments?.commit();
    rememberSentRequest(dashboardId, job.id, request);
    track('editor_message_sent', {
      ...how,
      length_bucket: lengthBucket(prompt.length),
      ...(anchors && { comments: anchors.length }),
    });
    return feed.take(job);
  }

  /** In the conversation, or in a toast once that has gone. */
  function showError(localError: string) {
    patch({ localError });
    if (!context().isMounted() && isSameSession()) notifyFailed(localError);
  }

  async function refuse(error: unknown, where: string) {
    if (!isSameSession()) return false;
    const code = errorCodeOf(error);
    track('editor_failed', { code });
    reportClientError(error, where);
    if (code === 'BULK_JOB_NOT_AWAITING_ANSWER') await feed.refresh().catch(() => {});
    else {
      refused = true;
      showError(REFUSALS[code] ? t(REFUSALS[code]) : failureMessage(error));
    }
    return false;
  }

  /** The user writes something else, or has left. */
  function forgetRefusal() {
    if (!refused) return;
    refused = false;
    patch({ localError: '' });
  }

  async function start(
    text: string,
    files: ComposerAttachment[] = [],
    focusId = state.get().focusId,
  ): Promise<boolean> {
    const message = compose('start', text, files);
    if (!message) return false;
    const { period, previewSurface } = context();
    sending = true;
    try {
      const job = await widgets.dashboardChangeStart(
        orgId,
        dashboardId,
        {
          prompt: message.prompt,
          anchors: message.anchors,
          attachments: await encodeAttachments(files),
          focus_widget_id: focusId,
          ...requestScope(previewSurface),
          ...(period && { period_type: period.period, ...periodDates(period) }),
        },
        ifShown(state.get().messages),
      );
      if (!isSameSession()) return false;
      if (job.reused) {
        await feed.take(job);
        refused = true;
        showError(t('editor.liveConcurrentTask'));
        return false;
      }
      patch({ focusId: null });
      beginDashboardChangeActivity({ orgId, dashboardId, jobId: job.id, prompt: message.prompt });
      await accept(job, message, { kind: 'start' });
      return true;
    } catch (error) {
      return await refuse(error, 'editor_start');
    } finally {
      sending = false;
    }
  }

  async function answer(
    text: string,
    files: ComposerAttachment[] = [],
    via: 'text' | 'option' = 'text',
  ): Promise<boolean> {
    const { job } = state.get();
    const message = job?.status === 'awaiting_answer' && compose('answer', text, files);
    if (!job || !message) return false;
    const surface = job.selection?.preview_surface ?? context().previewSurface;
    sending = true;
    patch({ answering: true });
    try {
      const answered = await widgets.dashboardChangeAnswer(
        orgId,
        job.id,
        message.prompt,
        await encodeAttachments(files),
        {
          ...requestScope(surface, job.selection?.scope ?? surface),
          anchors: message.anchors,
        },
        ifShown(state.get().messages),
      );
      if (!isSameSession()) return false;
      await accept(answered, message, { kind: 'answer', via });
      return true;
    } catch (error) {
      return await refuse(error, 'editor_answer');
    } finally {
      sending = false;
      patch({ answering: false });
    }
  }

  function giveBack({ text, attachments, anchors, focusId }: EditorRequest) {
    context().comments?.giveBack(anchors);
    if (draft.giveBackStopped({ text, attachments, quote: null })) patch({ focusId });
  }

  async function stop() {
    const { job, stopping } = state.get();
    if (!job || stopping) return;
    refused = false;
    patch({ stopping: true, localError: '' });
    try {
      const cancelled = await widgets.dashboardChangeCancel(orgId, job.id);
      // The draft is stored by dashboard, so the next user would find this request in it.
      if (!isSameSession()) return;
      const mode = editorMode(job);
      track('editor_stopped', {
        stage: mode === 'building' || mode === 'asking' ? mode : 'planning',
      });
      const request = takeSentRequest(dashboardId, job.id, state.get().messages);
      if (request) giveBack(request);
      await feed.take(cancelled);
    } catch (error) {
      reportClientError(error, 'editor_stop');
      if (errorCodeOf(error) === 'BULK_JOB_NOT_CANCELLABLE') await feed.refresh().catch(() => {});
      else {
        stopFailed = true;
        showError(failureMessage(error));
      }
    } finally {
      patch({ stopping: false });
    }
  }

  async function retry() {
    const { job, serviceBusy } = state.get();
    if (!job || serviceBusy || sending) return;
    sending = true;
    refused = false;
    patch({ localError: '' });
    try {
      const restarted = await widgets.dashboardChangeRetry(orgId, job.id);
      announcer.follow(restarted);
      await feed.take(restarted);
    } catch (error) {
      showError(failureMessage(error));
    } finally {
      sending = false;
    }
  }

  const setFocusId = (focusId: string | null | undefined) => patch({ focusId: focusId ?? null });

  const actions = { start, answer, stop, retry, setFocusId, forgetRefusal };
  return { state, draft, poll: feed.poll, actions };
}
