import { lengthBucket, reportClientError, track } from '@/analytics/analytics';
import type { ChangeAnchor, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { periodDates, type PeriodParams, type WidgetSurface } from '@/api/dashboards/period';
import { widgets } from '@/api/dashboards/widgets';
import { failureMessage, isOutcomeUnknown } from '@/api/errors';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { patchStore } from '@/lib/state/patchStore';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { beginDashboardChangeActivity } from './changeActivity';
import { createChangeChatFeed } from './changeChatFeed';
import { describeChat, editorMode, type ChangeChatState } from './changeChatState';
import { dashboardDraft } from './dashboardDraft';
import { createFailureNotice } from './failureNotice';
import { createJobAnnouncer } from './jobAnnouncer';
import { isPromptTooLong, promptTooLongMessage, standInPrompt } from './prompts';
import { requestScope } from './requestScope';
import {
  findArrived,
  rememberSentRequest,
  takeSentRequest,
  type ComposedRequest,
} from './sentRequests';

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
/** What analytics tells about a message. */
type How = { kind: 'start' } | { kind: 'answer'; via: 'text' | 'option' };

type Outgoing = { message: ComposedRequest; how: How; comments: CommentSource | undefined };

/** By conversation, the last message whose reply was lost: another screen may be the one to see it arrive. */
const lostMessages = createSessionMap<string, Outgoing>();

const REFUSALS: Record<string, TextKey> = {
  DASHBOARD_CHANGE_PERIOD_CONFLICT: 'editor.otherPeriodTaskActive',
  WIDGET_EDIT_SCOPE_CONFLICT: 'editor.surfaceScopeConflict',
  WIDGET_PERIOD_OUT_OF_SCOPE: 'editor.widgetOtherPeriod',
};

const anchorsOf = ({ request: { anchors } }: ComposedRequest) =>
  anchors.length > 0 ? [...anchors] : undefined;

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
  const conversation = () => `${orgId}/${dashboardId}/${context().period?.period}`;
  const notice = createFailureNotice(state, () => context().isMounted());
  const announcer = createJobAnnouncer(dashboardId, () => context().onCreated?.());
  const feed = createChangeChatFeed({
    state,
    load: () => widgets.dashboardChangeChat(orgId, dashboardId, context().period?.period),
    onReply({ active_job: job, messages }) {
      isRead = true;
      // Before the job is seen: the result of a request that proves to be ours has to be announced.
      acceptArrived();
      notice.settle();
      if (job) announcer.see(job, messages);
    },
  });
  /** A start, answer or retry is in flight. Several composers can send to one chat. */
  let sending = false;
  /** The conversation has arrived once. */
  let isRead = false;

  /** Null when there is nothing to send or it can't be sent now. */
  function compose(
    kind: How['kind'],
    text: string,
    files: readonly ComposerAttachment[],
  ): ComposedRequest | null {
    if (sending || state.get().serviceBusy) return null;
    const taken = context().comments?.take() ?? [];
    const prompt = standInPrompt(kind, text, {
      comments: taken.length > 0,
      attachments: files.length > 0,
    });
    if (!prompt) return null;
    notice.clear();
    lostMessages.delete(conversation());
    if (isPromptTooLong(prompt)) {
      notice.show(promptTooLongMessage(prompt), { isRefusal: true });
      return null;
    }
    const { focusId, messages } = state.get();
    return {
      prompt,
      request: { text, attachments: [...files], anchors: taken, focusId },
      before: isRead ? messages : null,
    };
  }

  /** The service has the message. */
  function accept(jobId: string, { message: { prompt, request }, how, comments }: Outgoing) {
    announcer.follow(jobId);
    comments?.commit();
    rememberSentRequest(dashboardId, jobId, request);
    if (how.kind === 'start' && state.get().focusId === request.focusId) patch({ focusId: null });
    track('editor_message_sent', {
      ...how,
      length_bucket: lengthBucket(prompt.length),
      ...(request.anchors.length > 0 && { comments: request.anchors.length }),
    });
  }

  /** The conversation may show a message whose reply was lost. */
  function acceptArrived() {
    const lost = lostMessages.get(conversation());
    const arrived = lost && findArrived(state.get().messages, lost.message);
    if (!arrived) return;
    lostMessages.delete(conversation());
    accept(arrived.job_id, lost);
    draft.accept({ ...lost.message.request, quote: null });
  }

  async function refuse(error: unknown, outgoing: Outgoing) {
    if (!isSameSession()) return false;
    const code = errorCodeOf(error);
    track('editor_failed', { code });
    reportClientError(error, `editor_${outgoing.how.kind}`);
    if (code === 'BULK_JOB_NOT_AWAITING_ANSWER') await feed.refresh().catch(() => {});
    else {
      const isLost = isOutcomeUnknown(error);
      if (isLost) lostMessages.set(conversation(), outgoing);
      notice.show(REFUSALS[code] ? t(REFUSALS[code]) : failureMessage(error), {
        isRefusal: true,
        settle: isLost ? () => !lostMessages.has(conversation()) : undefined,
      });
    }
    return false;
  }

  async function start(
    text: string,
    files: ComposerAttachment[] = [],
    focusId = state.get().focusId,
  ): Promise<boolean> {
    const how: How = { kind: 'start' };
    const message = compose(how.kind, text, files);
    if (!message) return false;
    const { period, previewSurface, comments } = context();
    const outgoing = { message, how, comments };
    sending = true;
    try {
      // What is only read below hasn't been seen: it may hold an earlier try of this very request.
      const seen = message.before ?? undefined;
      if (!message.before) {
        // Without them nothing could tell whether the conversation shows this request or an old, equal one.
        await feed.refresh();
        if (!isSameSession()) return false;
        message.before = state.get().messages;
      }
      const job = await widgets.dashboardChangeStart(
        orgId,
        dashboardId,
        {
          prompt: message.prompt,
          anchors: anchorsOf(message),
          attachments: await encodeAttachments(files),
          focus_widget_id: focusId,
          ...requestScope(previewSurface),
          ...(period && { period_type: period.period, ...periodDates(period) }),
        },
        seen,
      );
      if (!isSameSession()) return false;
      if (job.reused) {
        await feed.take(job);
        notice.show(t('editor.liveConcurrentTask'), { isRefusal: true });
        return false;
      }
      beginDashboardChangeActivity({ orgId, dashboardId, jobId: job.id, prompt: message.prompt });
      accept(job.id, outgoing);
      await feed.take(job);
      return true;
    } catch (error) {
      return await refuse(error, outgoing);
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
    const how: How = { kind: 'answer', via };
    const message = job?.status === 'awaiting_answer' && compose(how.kind, text, files);
    if (!job || !message) return false;
    const outgoing = { message, how, comments: context().comments };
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
          anchors: anchorsOf(message),
        },
        message.before ?? undefined,
      );
      if (!isSameSession()) return false;
      accept(answered.id, outgoing);
      await feed.take(answered);
      return true;
    } catch (error) {
      return await refuse(error, outgoing);
    } finally {
      sending = false;
      patch({ answering: false });
    }
  }

  /** The request of a stopped job is written again. */
  function giveBack(job: DashboardChangeJob) {
    const mode = editorMode(job);
    track('editor_stopped', {
      stage: mode === 'building' || mode === 'asking' ? mode : 'planning',
    });
    const request = takeSentRequest(dashboardId, job.id, state.get().messages);
    if (!request) return;
    const { text, attachments, anchors, focusId } = request;
    context().comments?.giveBack(anchors);
    if (draft.giveBackStopped({ text, attachments, quote: null })) patch({ focusId });
  }

  /** For a job that can't be cancelled: an earlier cancel may have lost only its reply. Null when it has ended. */
  async function findCancelled(jobId: string) {
    const job = await widgets.dashboardChangeJob(orgId, jobId);
    return job.status === 'cancelled' ? job : null;
  }

  /** For a stop whose reply was lost: false while the job goes on. */
  function giveBackStopped(job: DashboardChangeJob): boolean {
    const now = describeChat(state.get());
    if (now.stoppable && now.job?.id === job.id) return false;
    const fetchJob = () => widgets.dashboardChangeJob(orgId, job.id);
    pollUntilDone(fetchJob, { isDone: () => true }).then(
      (ended) => ended?.status === 'cancelled' && giveBack(job),
      () => {},
    );
    return true;
  }

  async function stop() {
    const { job, stopping } = state.get();
    if (!job || stopping) return;
    notice.clear();
    patch({ stopping: true });
    try {
      const cancelled = await widgets
        .dashboardChangeCancel(orgId, job.id)
        .catch((error: unknown) => {
          if (errorCodeOf(error) === 'BULK_JOB_NOT_CANCELLABLE') return findCancelled(job.id);
          throw error;
        });
      // Pins are stored by dashboard, so the next user would find these in it.
      if (!isSameSession()) return;
      if (cancelled) giveBack(job);
      await (cancelled ? feed.take(cancelled) : feed.refresh().catch(() => {}));
    } catch (error) {
      reportClientError(error, 'editor_stop');
      notice.show(failureMessage(error), { settle: () => giveBackStopped(job) });
    } finally {
      patch({ stopping: false });
    }
  }

  async function retry() {
    const { job, serviceBusy } = state.get();
    if (!job || serviceBusy || sending) return;
    sending = true;
    notice.clear();
    try {
      const restarted = await widgets.dashboardChangeRetry(orgId, job.id);
      announcer.follow(restarted.id);
      await feed.take(restarted);
    } catch (error) {
      const settle = () => editorMode(state.get().job) !== 'error';
      notice.show(failureMessage(error), { settle });
    } finally {
      sending = false;
    }
  }

  const setFocusId = (focusId: string | null | undefined) => patch({ focusId: focusId ?? null });
  const actions = { start, answer, stop, retry, setFocusId, forgetRefusal: notice.clearRefusal };
  return { state, draft, poll: feed.poll, actions };
}
