import { ApiError, isOutcomeUnknown } from './errors';
import { currentSession } from './tokens';

export type Identified = { id: string };

type Once<Seen extends Identified, Done> = {
  /** What is asked for, as far as two equal requests are one that was tried again. */
  key: unknown;
  /** Reads the records among which the request leaves its mark. */
  look: () => Promise<Seen[]>;
  /** What the request has done, by the records that weren't there before its first try. */
  find: (added: Seen[]) => Done | undefined | Promise<Done | undefined>;
  send: () => Promise<Done>;
  /** The records before, as a screen shows them; read first when absent, and none where any record may tell. */
  before?: Identified[];
};

// By session and key: another session finds nothing, so these need no reset.
const unanswered = new Map<string, Identified[]>();
const underWay = new Map<string, Promise<unknown>>();

/**
 * Sends a POST that creates or starts something and carries no id by which the service would know it again. When the
 * reply is lost it looks whether the request was carried out, at once and again before the next try, so that "try
 * again" never does it twice. A refusal stays a refusal.
 */
export function sendOnce<Seen extends Identified, Done>(once: Once<Seen, Done>): Promise<Done> {
  const key = `${currentSession()} ${JSON.stringify(once.key)}`;
  const running = underWay.get(key) as Promise<Done> | undefined;
  if (running) return running;
  const sent = sendOrFind(key, once).finally(() => underWay.delete(key));
  underWay.set(key, sent);
  return sent;
}

async function sendOrFind<Seen extends Identified, Done>(
  key: string,
  { look, find, send, before }: Once<Seen, Done>,
): Promise<Done> {
  async function findDone(known: Identified[]) {
    const ids = new Set(known.map(({ id }) => id));
    const done = await find((await look()).filter(({ id }) => !ids.has(id)));
    if (done !== undefined) unanswered.delete(key);
    return done;
  }

  const session = currentSession();
  const earlier = unanswered.get(key);
  const doneBefore = earlier && (await findDone(earlier));
  if (doneBefore !== undefined) return doneBefore;
  const known = earlier ?? before ?? (await look());
  // Sent now, it would act in the name of whoever signed in meanwhile.
  if (session !== currentSession()) throw new ApiError('AUTH_REQUIRED', 'The session is over.');
  try {
    const done = await send();
    unanswered.delete(key);
    return done;
  } catch (error) {
    // The records of whoever signed in meanwhile tell nothing.
    if (!isOutcomeUnknown(error) || session !== currentSession()) throw error;
    unanswered.set(key, known);
    const done = await findDone(known).catch(() => undefined);
    if (done === undefined) throw error;
    return done;
  }
}

/** The records that a screen shows, unless there are none: they may not have loaded yet. */
export const ifShown = (records: Identified[] | undefined) =>
  records?.length ? records : undefined;
