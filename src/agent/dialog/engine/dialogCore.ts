import type { AgentDialog } from '@/api/agent/dialog';
import { newProgressId } from '@/lib/progressId';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore, sameJson } from '@/lib/state/store';
import type { ChatTenant } from '@/session/chatTenant';
import { markDialogRead } from '../../stores/dialogList';
import { canRetryAgentError, isTechFailure } from './agentErrors';
import type { AgentLiveActivity } from './agentLiveActivity';
import type { AgentAskRequest, DialogItem } from './dialogItems';

export type DialogState = {
  dialog: AgentDialog | null;
  /** Grows with every opening. */
  dialogKey: number;
  items: DialogItem[];
  /** The composer waits for a job. */
  thinking: boolean;
  steps: string[];
  jobStartedAt: string | null;
  opening: boolean;
  /** Looking for a question that was left unsent. */
  restoring: boolean;
  /** The dialog that failed to load. */
  loadError: string | null;
  /** File ids by workspace path. */
  fileIds: Partial<Record<string, string>>;
  hasOlder: boolean;
  /** The first answer that was unread when the dialog opened. */
  unreadId: string | null;
};

export type DialogScroll = {
  /** `loading` hides the list until its rows are placed. */
  reset(loading: boolean): void;
  toEnd(): void;
  /**
   * Call before rows are added at the end. They come into view, from this answer on, unless the user reads further up.
   */
  followEnd(answerId?: string): void;
  /** To the first of these rows that is there. */
  toQuestion(keys: string[]): void;
  unread(answerId: string | null): void;
};

/** What the engine needs of its screen. The functions are asked at the moment of use. */
export type DialogHost = {
  tenant: ChatTenant;
  isActive(): boolean;
  /** False while the route points at a message, which may lie on any page. */
  isPaged(): boolean;
  scroll: DialogScroll;
};

/** A job that this screen starts or polls. */
export type JobRun = {
  jobId: string;
  questionKey: string;
  controller: AbortController;
  /** By the user, as opposed to aborted because the screen has gone. */
  isStopped?: boolean;
};

export const EMPTY_DIALOG: Omit<DialogState, 'dialogKey' | 'restoring'> = {
  dialog: null,
  items: [],
  thinking: false,
  steps: [],
  jobStartedAt: null,
  opening: false,
  loadError: null,
  fileIds: {},
  hasOlder: false,
  unreadId: null,
};

export type DialogCore = ReturnType<typeof createDialogCore>;

/** The state of one dialog screen, and the bookkeeping that its operations share. */
export function createDialogCore(host: DialogHost, initial: Partial<DialogState>) {
  const store = createStore<DialogState>({
    ...EMPTY_DIALOG,
    dialogKey: 0,
    restoring: false,
    ...initial,
  });
  let generation = 0;

  const core = {
    ...host,
    store,
    /** Known before the dialog's record is. */
    dialogId: null as string | null,
    /** The one job that the composer waits for. */
    foreground: null as JobRun | null,
    /** The rows of the questions that the service never took, in the order in which they were refused. */
    refusedKeys: new Set<string>(),
    runs: new Set<JobRun>(),
    /** What was asked for during a job and must wait for its end. */
    postponed: null as (() => void) | null,
    liveActivities: new Map<string, AgentLiveActivity>(),
    /** Jobs that the user stopped, and of which the service may not have heard that yet, with their rows' keys. */
    unconfirmedStops: new Map<string, string>(),

    patch: (fields: Partial<DialogState>) => patchStore(store, fields),

    editItems(edit: (items: DialogItem[]) => DialogItem[]) {
      core.patch({ items: edit(store.get().items) });
    },

    setDialog(dialog: AgentDialog) {
      if (!sameJson(store.get().dialog, dialog)) core.patch({ dialog });
    },

    /** Turns false once another dialog was opened, the screen left or the user signed out, or `run` was aborted. */
    guard(run?: JobRun): () => boolean {
      const [began, isSameSession] = [generation, sessionGuard()];
      return () => began === generation && isSameSession() && !run?.controller.signal.aborted;
    },

    /** Ends this screen's work; the jobs go on at the service. */
    abortAll() {
      generation += 1;
      for (const { controller } of core.runs) controller.abort();
      core.runs.clear();
      core.postponed = null;
      core.foreground = null;
    },

    beginRun(jobId: string, questionKey: string): JobRun {
      const run = { jobId, questionKey, controller: new AbortController() };
      core.runs.add(run);
      return run;
    },

    endRun(run: JobRun) {
      core.runs.delete(run);
      const { postponed } = core;
      if (core.runs.size > 0 || !postponed) return;
      core.postponed = null;
      // After the job's own last words.
      queueMicrotask(postponed);
    },

    waitFor(run: JobRun, steps: string[]) {
      core.foreground = run;
      core.patch({ thinking: true, steps, jobStartedAt: null });
    },

    /** Frees the composer, if it waits for this job. */
    release(run: JobRun) {
      if (core.foreground !== run) return;
      core.foreground = null;
      core.patch({ thinking: false, steps: [] });
    },

    addFailure(text: string, code: string | null, request?: AgentAskRequest) {
      const retry = canRetryAgentError(code) ? request : undefined;
      const key = `failure-${newProgressId()}`;
      // Its retry button would be under the composer.
      host.scroll.followEnd();
      core.editItems((items) => [
        ...items,
        { kind: 'failure', key, text, retry, tech: isTechFailure(code) },
      ]);
    },

    markRead() {
      if (core.dialogId && host.isActive()) markDialogRead(host.tenant.orgId, core.dialogId);
    },
  };
  return core;
}
