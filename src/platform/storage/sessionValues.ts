import { createTaskChain } from '@/lib/async/taskChain';
import { keyValueStore } from './keyValueStore';
import { isEpochOver } from './sessionEpoch';
import { sessionFiles } from './sessionFiles';

/** Stored beside each session value, so that logout finds it without loading the feature that wrote it. */
const SESSION_MARK = 'pelmora.session:';
const TYPED = 'typed';

const OWNER = 'pelmora.sessionOwner';
/** What somebody had typed when their session expired. Nothing reads it until they are signed in again. */
const LEFT_INPUT = 'pelmora.leftInput';
type LeftInput = { owner: string; texts: [key: string, text: string][] };

/** One queue for all values: a write that overtook the logout after it would bring the value back. */
export const inOrder = createTaskChain();

export async function setMarked(key: string, text: string, isTyped = false) {
  await keyValueStore.set(SESSION_MARK + key, isTyped ? TYPED : '1');
  await keyValueStore.set(key, text);
}

export async function removeMarked(key: string) {
  await keyValueStore.remove(key);
  await keyValueStore.remove(SESSION_MARK + key);
}

/**
 * Removes every stored "session" value, including those that this run never loaded, and the session's files. Once
 * another tab has signed somebody in, they are that user's and stay.
 */
export const removeSessionValues = () => endSession(async () => null);

/** The same after a session that has expired: what its user has typed waits until they sign in again. */
export const removeExpiredValues = () => endSession(readTyped);

function endSession(readLeft: (marked: string[]) => Promise<LeftInput | null>): Promise<void> {
  return inOrder(async () => {
    if (await isEpochOver()) return;
    void sessionFiles.clear();
    const keys = await keyValueStore.keys().catch(() => []);
    const marked = keys
      .filter((key) => key.startsWith(SESSION_MARK))
      .map((mark) => mark.slice(SESSION_MARK.length));
    const left = await readLeft(marked).catch(() => null);
    await Promise.allSettled(marked.map(removeMarked));
    // Last, as full storage has no room for both.
    if (left) await keyValueStore.set(LEFT_INPUT, JSON.stringify(left)).catch(() => {});
  });
}

async function readTyped(marked: string[]): Promise<LeftInput | null> {
  const owner = await keyValueStore.get(OWNER);
  const texts: LeftInput['texts'] = [];
  for (const key of marked) {
    const isTyped = (await keyValueStore.get(SESSION_MARK + key)) === TYPED;
    const text = isTyped && (await keyValueStore.get(key));
    if (text) texts.push([key, text]);
  }
  return owner && texts.length > 0 ? { owner, texts } : null;
}

/** Call as soon as the service has said who is signed in: what they had typed is theirs again, anybody else's is removed. */
export function takeLeftInput(userId: string): Promise<void> {
  return inOrder(async () => {
    if (await isEpochOver()) return;
    if ((await keyValueStore.get(OWNER)) !== userId) await setMarked(OWNER, userId);
    const stored = await keyValueStore.get(LEFT_INPUT);
    if (stored === null) return;
    await keyValueStore.remove(LEFT_INPUT);
    const { owner, texts } = JSON.parse(stored) as LeftInput;
    if (owner !== userId) return;
    for (const [key, text] of texts) await setMarked(key, text, true);
  }).catch(() => {});
}

/** For a deliberate sign-out. */
export function removeLeftInput(): Promise<void> {
  return inOrder(() => keyValueStore.remove(LEFT_INPUT)).catch(() => {});
}

/** Removes values that earlier versions stored under keys no longer read. */
export function removeObsoleteValues(keyPattern: RegExp): Promise<void> {
  return inOrder(async () => {
    const keys = await keyValueStore.keys().catch(() => []);
    await Promise.allSettled(keys.filter((key) => keyPattern.test(key)).map(keyValueStore.remove));
  });
}
