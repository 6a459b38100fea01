import { sleep } from '@/lib/async/sleep';
import { createTaskChain } from '@/lib/async/taskChain';
import { createSessionMap } from '@/lib/state/sessionReset';
import { guardUnload } from '@/platform/system/unloadGuard';
import { api, type CallOptions } from './client';
import { isTransientError } from './errors';
import { currentSender } from './tokens';
import { SILENCE_LIMIT_MS } from './transport/timeLimits';
import { changeFailed } from './unclearOutcome';

/** `api` in the name of the user who made a change, though they may have signed out since. */
export type Send = <T = unknown>(path: string, options?: CallOptions) => Promise<T>;

type Change<Newest, Saved> = {
  /** What is changed, as a path. */
  url: string;
  /** What must not change meanwhile, as a path, where that is more. Changes of the same follow one another. */
  target?: string;
  read: (send: Send) => Promise<Newest>;
  /** Sets, but never toggles: a colleague may have made the same change, and it may be made again. */
  change: (newest: Newest) => Newest;
  save: (changed: Newest, send: Send) => Promise<Saved>;
};

type Queued<Newest, Saved> = Pick<Change<Newest, Saved>, 'change'> & {
  resolve: (saved: Saved) => void;
  reject: (error: unknown) => void;
};

const RETRY_PAUSE_MS = 600;

/** Repeated as it is, a change would undo what a colleague has changed during a long silence. */
const ONCE = { repeats: false, reloads: false, silenceMs: SILENCE_LIMIT_MS };

const chains = createSessionMap<string, ReturnType<typeof createTaskChain>>();
/** What was changed last of each target, with the changes of it that wait. */
const newest = createSessionMap<string, { url: string; queue: unknown[] }>();

/**
 * Changes something that the service takes only as a whole. What a screen shows of it may be days old, so it is read
 * anew and only the user's own change is made to it: whatever colleagues have changed meanwhile stays. Changes that
 * have to wait are saved together, and fail together.
 */
export function changeNewest<Newest, Saved>(request: Change<Newest, Saved>): Promise<Saved> {
  const { url, target = url, change } = request;
  const last = newest.get(target);
  // Something else was changed since: joining those before it, this change would overtake it.
  const queue = (last?.url === url ? last.queue : []) as Queued<Newest, Saved>[];
  newest.set(target, { url, queue });
  return new Promise((resolve, reject) => {
    queue.push({ change, resolve, reject });
    void changeInTurn(target, (send) => saveQueued(queue, request, send));
  });
}

async function saveQueued<Newest, Saved>(
  queue: Queued<Newest, Saved>[],
  { read, save }: Change<Newest, Saved>,
  send: Send,
): Promise<void> {
  const sent: typeof queue = [];
  const failures: unknown[] = [];

  async function attempt(isLast = false): Promise<Saved> {
    sent.push(...queue.splice(0));
    let changed: Newest = await read(send);
    for (const { change } of sent) changed = change(changed);
    try {
      return await save(changed, (path, options) => send(path, { ...options, ...ONCE }));
    } catch (error) {
      failures.push(error);
      if (isLast || !isTransientError(error)) throw error;
      await sleep(RETRY_PAUSE_MS);
      return attempt(true);
    }
  }

  // All of them went along with an earlier one.
  if (queue.length === 0) return;
  try {
    const saved = await attempt();
    for (const { resolve } of sent) resolve(saved);
  } catch (error) {
    for (const failure of failures) void changeFailed(failure);
    for (const { reject } of sent) reject(error);
  }
}

/** For what changes the same in another way: it neither overtakes a `changeNewest` nor comes between its two requests. */
export function changeInTurn<T>(target: string, change: (send: Send) => Promise<T>): Promise<T> {
  const sender = currentSender();
  const inTurn = chains.get(target) ?? createTaskChain();
  chains.set(target, inTurn);
  // A reload would lose it, above all while it waits.
  const release = guardUnload();
  return inTurn(() => change((path, options) => api(path, { ...options, sender }))).finally(
    release,
  );
}
