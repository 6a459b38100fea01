import { createTaskChain } from '@/lib/async/taskChain';
import { newTimedId } from '@/lib/progressId';
import { keyValueStore } from './keyValueStore';
import { otherTabs } from './otherTabs';

/** Changes at every sign-in and sign-out, which is how a tab learns that the stored session is no longer its own. */
const EPOCH = 'pelmora.auth.epoch';

const inOrder = createTaskChain();
/** What storage held when this tab began or loaded its session; undefined when that is unknown. */
let ours: string | null | undefined;

const read = () => keyValueStore.get(EPOCH).catch(() => undefined);

/** Makes the stored session this tab's. */
export function joinEpoch(): Promise<void> {
  return inOrder(async () => {
    ours = await read();
  });
}

/** Ends the session of every other tab. */
export function startEpoch(): Promise<void> {
  return inOrder(async () => {
    await keyValueStore.set(EPOCH, newTimedId(8)).catch(() => {});
    ours = await read();
  });
}

/** Whether another tab has signed out or in since. */
export function isEpochOver(): Promise<boolean> {
  return inOrder(async () => {
    const stored = await read();
    return ours !== undefined && stored !== undefined && stored !== ours;
  });
}

export const onEpochChange = (listener: () => void) => otherTabs.onChange(EPOCH, listener);
