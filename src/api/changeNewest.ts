import { createTaskChain } from '@/lib/async/taskChain';
import { createSessionMap } from '@/lib/state/sessionReset';
import { ApiError } from './errors';
import { currentSession } from './tokens';

type Change<Whole, Saved> = {
  /** What is changed, as a path. Changes of the same follow one another. */
  target: string;
  read: () => Promise<Whole>;
  /** Must set, not toggle: a colleague may have made the same change. */
  change: (newest: Whole) => Whole;
  save: (changed: Whole) => Promise<Saved>;
};

const chains = createSessionMap<string, ReturnType<typeof createTaskChain>>();

/**
 * Changes something that the service takes only as a whole. What a screen shows of it may be days old, so it is read
 * anew and only the user's own change is applied: whatever colleagues have changed meanwhile stays.
 */
export function changeNewest<Whole, Saved>({
  target,
  read,
  change,
  save,
}: Change<Whole, Saved>): Promise<Saved> {
  const session = currentSession();
  const run = chains.get(target) ?? createTaskChain();
  chains.set(target, run);
  return run(async () => {
    requireSession(session);
    const newest = await read();
    requireSession(session);
    return save(change(newest));
  });
}

/** Sent now, it would act in the name of whoever signed in meanwhile. */
function requireSession(session: number) {
  if (session !== currentSession()) throw new ApiError('AUTH_REQUIRED', 'The session is over.');
}
