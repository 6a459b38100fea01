import { startStopwatch } from '@/lib/async/stopwatch';
import { isRecord } from '@/lib/isRecord';
import { ApiError, isOutcomeUnknown } from './errors';
import { currentSession } from './tokens';

export type Identified = { id: string };

/** For how long an equal request counts as one that is tried again. Later it is more likely wanted once more. */
const RETRY_MS = 5 * 60_000;

type Creation<Seen extends Identified, Done> = {
  /** The kind of record, then all that is asked for: an equal request is the same one, tried again. */
  key: readonly [kind: string, ...asked: unknown[]];
  /** Reads the records among which the new one will be. */
  look: () => Promise<Seen[]>;
  /** What the request has made, compared in all that was asked for: a colleague may have added something similar. */
  find: (added: Seen[]) => Done | undefined | Promise<Done | undefined>;
  send: () => Promise<Done>;
  /** The records before the first try, as a screen shows them; read when absent. */
  before?: readonly Identified[];
  /** The records that the user sees while asking: what made them is no earlier try, but has been noticed. */
  noticed?: readonly Identified[];
  /** The records that a result stands for; by default the one with its id. */
  idsOf?: (done: Done) => string[];
};

type Change<Done> = {
  /** All that is asked for. Absent where the service itself refuses to do it twice. */
  key?: readonly unknown[];
  /** What the request has done, by the state of what it changes. */
  find: () => Promise<Done | undefined>;
  send: () => Promise<Done>;
};

type Attempt<Done> = {
  key: readonly unknown[];
  /** The records before the first try. */
  readKnown: () => Promise<readonly Identified[]>;
  find: (known: readonly Identified[]) => Promise<Done | undefined>;
  send: () => Promise<Done>;
};

type Unanswered = { known: readonly Identified[]; msSince: () => number };

// By session and key: another session finds nothing, so these need no reset.
const unanswered = new Map<string, Unanswered>();
const underWay = new Map<string, Promise<unknown>>();
/** The records, by kind, that a request is known to have made: no other request can have made them. */
const results = new Set<string>();

/**
 * Sends a POST that creates or starts something and carries no id by which the service would know it again. When the
 * reply is lost it looks whether the request was carried out, at once and again before the next try, so that "try
 * again" never does it twice. A refusal stays a refusal.
 */
export async function sendOnce<Seen extends Identified, Done>({
  key,
  look,
  find,
  send,
  before,
  noticed,
  idsOf = ownId,
}: Creation<Seen, Done>): Promise<Done> {
  const kind = `${currentSession()} ${key[0]}`;
  const nameOf = (id: string) => `${kind} ${id}`;
  const done = await attempt({
    key,
    readKnown: async () => before ?? noticed ?? look(),
    async find(known) {
      const others = new Set([...known, ...(noticed ?? [])].map(({ id }) => id));
      const records = await look();
      return find(records.filter(({ id }) => !others.has(id) && !results.has(nameOf(id))));
    },
    send,
  });
  for (const id of idsOf(done)) results.add(nameOf(id));
  return done;
}

/** Does the same for a POST that changes something which is there already. */
export function changeOnce<Done>({ key, find, send }: Change<Done>): Promise<Done> {
  return key ? attempt({ key, readKnown: async () => [], find, send }) : sendAndLook(send, find);
}

function attempt<Done>(request: Attempt<Done>): Promise<Done> {
  const key = `${currentSession()} ${JSON.stringify(request.key)}`;
  // A second press joins the request under way.
  const running = underWay.get(key) as Promise<Done> | undefined;
  if (running) return running;
  const sent = findOrSend(key, request).finally(() => underWay.delete(key));
  underWay.set(key, sent);
  return sent;
}

async function findOrSend<Done>(
  key: string,
  { readKnown, find, send }: Attempt<Done>,
): Promise<Done> {
  const session = currentSession();
  const last = unanswered.get(key);
  const isRetry = last !== undefined && last.msSince() < RETRY_MS;
  const known = isRetry ? last.known : await readKnown();
  const remember = () => unanswered.set(key, { known, msSince: startStopwatch() });
  if (isRetry) remember();
  let done = isRetry ? await find(known) : undefined;
  // Sent now, it would act in the name of whoever signed in meanwhile.
  if (session !== currentSession()) throw new ApiError('AUTH_REQUIRED', 'The session is over.');
  if (done === undefined) {
    try {
      done = await sendAndLook(send, () => find(known));
    } catch (error) {
      if (isOutcomeUnknown(error)) remember();
      throw error;
    }
  }
  unanswered.delete(key);
  return done;
}

async function sendAndLook<Done>(
  send: () => Promise<Done>,
  find: () => Promise<Done | undefined>,
): Promise<Done> {
  const session = currentSession();
  try {
    return await send();
  } catch (error) {
    // The records of whoever signed in meanwhile tell nothing.
    if (!isOutcomeUnknown(error) || session !== currentSession()) throw error;
    const done = await find().catch(() => undefined);
    if (done === undefined) throw error;
    return done;
  }
}

const ownId = (done: unknown) => (isRecord(done) && typeof done.id === 'string' ? [done.id] : []);

/** The records that a screen shows, unless there are none: they may not have loaded yet. */
export const ifShown = <Shown extends Identified>(records: Shown[] | undefined) =>
  records?.length ? records : undefined;
