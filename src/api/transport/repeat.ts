import { sleep } from '@/lib/async/sleep';
import { REQUEST_TIMEOUT, type ResponseLike } from './transports';

const GATEWAY_RETRY_STATUSES = [502, 503, 504];
const GATEWAY_PAUSES_MS = [600, 1_800];
const REJECTION_PAUSE_MS = 600;

type Rules = {
  /** Whether carrying the request out twice does the same as once. */
  repeats: boolean;
  /** What a change alters, as a path where "*" is any segment; null for a request that only reads. */
  changes: string | null;
};

type Change = { target: string; isOvertaken: boolean };

const underWay = new Set<Change>();

/** Notes a change, and that older ones of the same must not be repeated over it. */
function beginChange(target: string): Change {
  const change = { target, isOvertaken: false };
  for (const older of underWay) older.isOvertaken ||= overlap(older.target, target);
  underWay.add(change);
  return change;
}

function overlap(one: string, other: string): boolean {
  const parts = one.split('/');
  const others = other.split('/');
  const isAlike = (part: string, place: number) =>
    part === others[place] || part === '*' || others[place] === '*';
  return parts.length === others.length && parts.every(isAlike);
}

/**
 * Sends a repeatable request again: once after a lost connection, twice on a gateway error. A change is not repeated
 * over a newer one of the same.
 */
export async function sendRepeatedly(
  send: () => Promise<ResponseLike>,
  { repeats, changes }: Rules,
): Promise<ResponseLike> {
  const change = changes === null ? null : beginChange(changes);
  const mayRepeat = () => repeats && !change?.isOvertaken;
  const pauses = [...GATEWAY_PAUSES_MS];
  let reconnects = 0;
  try {
    for (;;) {
      try {
        const reply = await send();
        if (!GATEWAY_RETRY_STATUSES.includes(reply.status)) return reply;
        const pause = mayRepeat() ? pauses.shift() : undefined;
        if (pause === undefined) return reply;
        await sleep(pause);
        if (!mayRepeat()) return reply;
      } catch (error) {
        // After a long silence a reader would rather see the failure, but a change wants to know its outcome.
        const isWaitedFor = changes === null && isTimeout(error);
        reconnects += 1;
        if (reconnects > 1 || isWaitedFor || !mayRepeat()) throw error;
        await sleep(REJECTION_PAUSE_MS);
        if (!mayRepeat()) throw error;
      }
    }
  } finally {
    if (change) underWay.delete(change);
  }
}

export function isTimeout(error: unknown): boolean {
  return error instanceof Error && error.name === REQUEST_TIMEOUT;
}
