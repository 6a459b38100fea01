import { createTaskChain } from '@/lib/async/taskChain';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { guardUnload } from '@/platform/system/unloadGuard';
import { ApiError } from './errors';

type Change<Newest, Changed, Saved> = {
  /** What is changed, as a path. Changes of the same follow one another. */
  target: string;
  read: () => Promise<Newest>;
  /** Sets, but never toggles: a colleague may have made the same change. */
  change: (newest: Newest) => Changed;
  save: (changed: Changed) => Promise<Saved>;
};

const chains = createSessionMap<string, ReturnType<typeof createTaskChain>>();

/**
 * Changes something that the service takes only as a whole. What a screen shows of it may be days old, so it is read
 * anew and only the user's own change is made to it: whatever colleagues have changed meanwhile stays.
 */
export function changeNewest<Newest, Changed, Saved>({
  target,
  read,
  change,
  save,
}: Change<Newest, Changed, Saved>): Promise<Saved> {
  return changeInTurn(target, async (requireSession) => {
    const newest = await read();
    requireSession();
    return save(change(newest));
  });
}

/** For what changes the same in another way: it neither overtakes a `changeNewest` nor comes between its two requests. */
export function changeInTurn<T>(
  target: string,
  send: (requireSession: () => void) => Promise<T>,
): Promise<T> {
  const isSameSession = sessionGuard();
  /** Sent later, it would act in the name of whoever signed in meanwhile. */
  function requireSession() {
    if (!isSameSession()) throw new ApiError('AUTH_REQUIRED', 'The session is over.');
  }
  const inTurn = chains.get(target) ?? createTaskChain();
  chains.set(target, inTurn);
  // A reload would lose it, above all while it waits.
  const release = guardUnload();
  return inTurn(async () => {
    requireSession();
    return send(requireSession);
  }).finally(release);
}
