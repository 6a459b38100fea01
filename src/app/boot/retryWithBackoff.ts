import { AppState } from 'react-native';
import { sleep } from '@/lib/async/sleep';

const PAUSES_MS = [2_000, 5_000, 15_000];
const LAST_PAUSE_MS = 30_000;

/** Retries a failed load with backoff, in the foreground only. False when it was abandoned. */
export async function retryWithBackoff(
  load: () => Promise<unknown>,
  isWanted: () => boolean,
): Promise<boolean> {
  for (let round = 0; ; round += 1) {
    await sleep(PAUSES_MS[round] ?? LAST_PAUSE_MS);
    if (!isWanted()) return false;
    if (AppState.currentState !== 'active') continue;
    try {
      await load();
      return true;
    } catch {}
  }
}
