import { startStopwatch } from '@/lib/async/stopwatch';
import { isRecord } from '@/lib/isRecord';
import { ApiError, isOutcomeUnknown } from './errors';
import { currentSession } from './tokens';
import { changeFailed } from './unclearOutcome';

export type Identified = { id: string };

/** For how long an equal request counts as one that is tried again. Later it is more likely wanted once more. */
const RETRY_MS = 5 * 60_000;

type Creation<Listed extends Identified, Done> = {
  /** Of which kind the records are: each of a kind comes from one request. */
  kind: string;
  /** All that is asked for: an equal request is the same one, tried again. */
  key: readonly unknown[];
  /** Reads the records among which the new one will be. */
  look: () => Promise<Listed[]>;
  /** What the request has made, compared in all that was asked for: a colleague may have added something similar. */
  find: (added: Listed[]) => Done | undefined | Promise<Done | undefined>;
  send: () => Promise<Done>;
  /** The records before the first try, as a screen shows them; read when absent. */
  before?: readonly Identified[];
  /** The records that the user has seen at this try: what made them is no earlier one, or it would not be repeated. */
  seen?: readonly Identified[];
};

/** The records that a result stands for. */
type IdsOf<Done> = (done: Done) => string[];

type Attempt<Done> = {
  /** All that is asked for. */
  key: readonly unknown[];
  /** Reads the records before the first try, if `find` needs them. */
  readBefore?: () => Promise<readonly Identified[]>;
  /** What the request has done. */
  find: (before: readonly Identified[]) => Promise<Done | undefined>;
  send: () => Promise<Done>;
};

/** Without a key where the service itself refuses to do it twice. */
type Change<Done> = Pick<Attempt<Done>, 'send'> & {
  key?: readonly unknown[];
  /** What the request has done, by the state of what it changes. */
  find: () => Promise<Done | undefined>;
};

type Unanswered = { before: readonly Identified[]; msSince: () => number };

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
export function sendOnce<Listed extends Identified>(
  creation: Creation<Listed, Listed>,
): Promise<Listed>;
export function sendOnce<Listed extends Identified, Done>(
  creation: Creation<Listed, Done> & { idsOf: IdsOf<Done> },
): Promise<Done>;
export async function sendOnce<Listed extends Identified, Done>({
  kind,
  key,
  look,
  find,
  send,
  before,
  seen,
  idsOf = ownId,
}: Creation<Listed, Done> & { idsOf?: IdsOf<Done> }): Promise<Done> {
  const session = currentSession();
  const nameOf = (id: string) => `${session} ${kind} ${id}`;
  const done = await attempt({
    key: [kind, ...key],
    readBefore: async () => before ?? seen ?? look(),
    async find(first) {
      const others = new Set([...first, ...(seen ?? [])].map(({ id }) => id));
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
  return key ? attempt({ key, find, send }) : sendAndLook(send, find);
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
  { readBefore, find, send }: Attempt<Done>,
): Promise<Done> {
  const session = currentSession();
  const last = unanswered.get(key);
  const isRetry = last !== undefined && last.msSince() < RETRY_MS;
  const before = isRetry ? last.before : ((await readBefore?.()) ?? []);
  const remember = () => unanswered.set(key, { before, msSince: startStopwatch() });
  if (isRetry) remember();
  let done = isRetry ? await find(before) : undefined;
  // Sent now, it would act in the name of whoever signed in meanwhile.
  if (session !== currentSession()) throw new ApiError('AUTH_REQUIRED', 'The session is over.');
  if (done === undefined) {
    try {
      done = await sendAndLook(send, () => find(before));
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
    if (done !== undefined) return done;
    void changeFailed(error);
    throw error;
  }
}

const ownId = (done: unknown) => (isRecord(done) && typeof done.id === 'string' ? [done.id] : []);

/** The records that a screen shows, unless there are none: they may not have loaded yet. */
export const ifShown = <Shown extends Identified>(records: Shown[] | undefined) =>
  records?.length ? records : undefined;
