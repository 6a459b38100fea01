import { sleep } from '@/lib/async/sleep';
import { REQUEST_TIMEOUT, type ResponseLike } from './transports';

const GATEWAY_RETRY_STATUSES = [502, 503, 504];
const GATEWAY_PAUSES_MS = [600, 1_800];
const REJECTION_PAUSE_MS = 600;

type Rules = {
  /** Whether carrying the request out twice does the same as once. */
  repeats: boolean;
  /** Whether to wait once more after a long silence. */
  outlastsSilence: boolean;
};

/** Sends a repeatable request again: once after a lost connection, twice on a gateway error. */
export async function sendRepeatedly(
  send: () => Promise<ResponseLike>,
  { repeats, outlastsSilence }: Rules,
): Promise<ResponseLike> {
  const pauses = repeats ? [...GATEWAY_PAUSES_MS] : [];
  let reconnects = repeats ? 1 : 0;
  for (;;) {
    try {
      const reply = await send();
      const pause = GATEWAY_RETRY_STATUSES.includes(reply.status) ? pauses.shift() : undefined;
      if (pause === undefined) return reply;
      await sleep(pause);
    } catch (error) {
      if (reconnects === 0 || (isTimeout(error) && !outlastsSilence)) throw error;
      reconnects -= 1;
      await sleep(REJECTION_PAUSE_MS);
    }
  }
}

export function isTimeout(error: unknown): boolean {
  return error instanceof Error && error.name === REQUEST_TIMEOUT;
}
