import { oneLine } from '@/lib/oneLine';
import { onSessionReset } from '@/lib/state/sessionReset';
import type { aiLiveActivityDriver } from '@/platform/system/nativeWidgets';
import type { LiveActivityStart, LiveActivityState } from '@/platform/system/widgetsModule.types';
import { liveActivityLabels } from './liveActivityLabels';

export const LIVE_ACTIVITY_TITLE_LIMIT = 240;
const TOTAL_STEPS = 3;

/** A user's text as the title of an activity; may be empty. */
export function liveActivityTitle(text: string): string {
  return oneLine(text).slice(0, LIVE_ACTIVITY_TITLE_LIMIT);
}

/** The link that opens a job in the client: the organisation's id, then those that lead to the job. */
export function liveActivityLink(
  place: 'chat' | 'widget' | 'dashboard' | 'report' | 'agent',
  ...ids: [orgId: string, ...more: string[]]
): string {
  return `pelmora://live/${place}/${ids.map(encodeURIComponent).join('/')}`;
}

/** Jobs whose activity the service can update itself. */
const registeredJobs = new Set<string>();

export const markLiveActivityRegistered = (jobId: string) => void registeredJobs.add(jobId);
export const isLiveActivityRegistered = (jobId: string) => registeredJobs.has(jobId);
export const resetLiveActivityRegistry = () => registeredJobs.clear();
onSessionReset(resetLiveActivityRegistry);

export type AiLiveActivity = ReturnType<typeof beginAiLiveActivity>;

/**
 * Starts a live activity for a long AI job. Its errors never affect the job, and once the service updates the
 * activity the client stops doing so.
 */
export function beginAiLiveActivity(
  driver: typeof aiLiveActivityDriver,
  start: Omit<LiveActivityStart, 'labels' | 'state'>,
) {
  const { jobId, kind, title } = start;

  function working(detail: string, step: number): LiveActivityState {
    return { phase: 'working', title, detail, step, totalSteps: TOTAL_STEPS, actionLabel: '' };
  }

  let shown = working(start.detail, 1);
  let ended = false;
  let handedOff = false;
  const isServed = () => handedOff && isLiveActivityRegistered(jobId);

  const activityId = driver
    .start({ ...start, labels: liveActivityLabels(kind), state: shown })
    .catch(() => null);
  let lastCall: Promise<unknown> = activityId;

  /** Runs native calls one after another: an update that overtakes the end would revive the activity. */
  async function inTurn(call: (id: string) => Promise<void>): Promise<void> {
    const turn = lastCall.then(async () => {
      const id = await activityId;
      if (id && !isServed()) await call(id);
    });
    lastCall = turn.catch(() => {});
    await lastCall;
  }

  async function end(state: Omit<LiveActivityState, 'step' | 'totalSteps'>): Promise<void> {
    if (ended || isServed()) return;
    ended = true;
    await inTurn((id) => driver.end(id, { ...state, step: TOTAL_STEPS, totalSteps: TOTAL_STEPS }));
  }

  return {
    /** Resolves once the native start has settled. */
    ready: activityId.then(() => {}),

    /** The service has taken over the job, and will update the activity as soon as it can. */
    handoffToServer() {
      handedOff = true;
    },

    async update(detail: string, step: number): Promise<void> {
      if (ended || isServed()) return;
      const next = working(detail, Math.min(Math.max(step, 1), TOTAL_STEPS));
      if (next.detail === shown.detail && next.step === shown.step) return;
      shown = next;
      await inTurn((id) => driver.update(id, next));
    },

    /** Questions keep their title to the end; what was built gets that of the result. */
    succeed(doneTitle: string, detail: string, actionLabel = ''): Promise<void> {
      const keepsTitle = kind === 'chat' || kind === 'agent';
      return end({ phase: 'success', title: keepsTitle ? title : doneTitle, detail, actionLabel });
    },

    fail(_title: string, detail: string, actionLabel = '', status?: string): Promise<void> {
      return end({ phase: 'failure', title, detail, actionLabel, ...(status && { status }) });
    },
  };
}
