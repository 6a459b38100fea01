import type { ChangeChatReply, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { failureMessage } from '@/api/errors';
import { sleep } from '@/lib/async/sleep';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { sameJson, type Store } from '@/lib/state/store';
import { editorMode, isWorking, type ChangeChatState } from './changeChatState';

const REFRESH_MS = 2500;
/** While a question waits for the user, only every so many ticks refresh. */
const TICKS_WHILE_ASKING = 6;

type Options = {
  state: Store<ChangeChatState>;
  load: () => Promise<ChangeChatReply>;
  /** Called once the state holds the reply. */
  onReply: (reply: ChangeChatReply) => void;
};

/** Keeps the state in step with the service. */
export function createChangeChatFeed({ state, load, onReply }: Options) {
  const isSameSession = sessionGuard();
  let lastSent = 0;
  /** Refreshes overlap; a reply to a request up to this number would bring back an older state. */
  let lastApplied = 0;
  /** The error shown for a failed first refresh, until a later one succeeds. */
  let loadError = '';

  const patch = (changes: Partial<ChangeChatState>) => patchStore(state, changes);

  async function refresh() {
    if (!isSameSession()) return;
    const mine = ++lastSent;
    const reply = await load();
    if (mine <= lastApplied || !isSameSession()) return;
    lastApplied = mine;
    const { job, messages } = state.get();
    patch({
      messages: sameJson(messages, reply.messages) ? messages : reply.messages,
      job: sameJson(job, reply.active_job) ? job : reply.active_job,
      serviceBusy: reply.busy,
    });
    onReply(reply);
  }

  /** Shows the job that an action returned. The action has succeeded whatever becomes of the refresh. */
  async function take(job: DashboardChangeJob) {
    lastApplied = lastSent;
    patch({ job, serviceBusy: isWorking(editorMode(job)) });
    // Not awaited to its end on a slow connection: the composer would stay locked with the sent text.
    await Promise.race([refresh().catch(() => {}), sleep(REFRESH_MS)]);
  }

  /** Polls until the returned function is called. */
  function poll(): () => void {
    let ticks = 0;
    let alive = true;

    async function refreshAndRecover() {
      await refresh();
      if (loadError && state.get().localError === loadError) patch({ localError: '' });
      loadError = '';
    }

    refreshAndRecover()
      .catch((error: unknown) => {
        if (!alive) return;
        loadError = failureMessage(error);
        patch({ localError: loadError });
      })
      .finally(() => patch({ loaded: true }));

    const timer = setInterval(() => {
      ticks += 1;
      if (editorMode(state.get().job) === 'asking' && ticks % TICKS_WHILE_ASKING !== 0) return;
      refreshAndRecover().catch(() => {});
    }, REFRESH_MS);

    return () => {
      alive = false;
      clearInterval(timer);
    };
  }

  return { refresh, take, poll };
}
