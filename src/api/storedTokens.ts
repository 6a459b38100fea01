import { API_BASE } from '@/platform/network/service';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { secureStore } from '@/platform/storage/secureStore';
import { isEpochOver, startEpoch } from '@/platform/storage/sessionEpoch';
import { signOutCookie } from '@/platform/storage/signOutCookie';
import { clearHomescreenWidgetData } from '@/platform/system/nativeWidgets';

const ACCESS = 'pelmora.auth.access';
const REFRESH = 'pelmora.auth.refresh';
const ISSUED_BY = 'pelmora.auth.apiBase';
/** Set from a sign-out until the next start or sign-in: tokens that outlived it, or were written late, are void. */
const ENDED = 'pelmora.auth.ended';
const PINS = ['pelmora.homescreen.pinned', 'pelmora.homescreen.pinned.owner'];

const READ_PAUSES_MS = [300, 600];

/** Why a start found no session that can be used. */
export type SessionLoadIssue = 'api_base_changed' | 'keychain_unreadable' | 'partial_pair';

export type StoredTokens = {
  access: string | null;
  refresh: string | null;
  issue?: SessionLoadIssue;
};

const NOTHING: StoredTokens = { access: null, refresh: null };

/** The pair that this device keeps for the service that the build talks to. */
export async function loadStoredTokens(): Promise<StoredTokens> {
  const issuedBy = await keyValueStore.get(ISSUED_BY).catch(() => API_BASE);
  if (issuedBy !== API_BASE) {
    await forgetOtherService();
    return issuedBy === null ? NOTHING : { ...NOTHING, issue: 'api_base_changed' };
  }
  if (signOutCookie.isSet() || (await keyValueStore.get(ENDED).catch(() => null))) {
    await deleteStoredTokens();
    return NOTHING;
  }
  const pair = await readWithRetry();
  if (!pair) return { ...NOTHING, issue: 'keychain_unreadable' };
  if (pair.refresh) return pair;
  if (!pair.access) return takePlainCopies();
  await Promise.all([secureStore.remove(ACCESS), secureStore.remove(REFRESH)]);
  return { ...(await takePlainCopies()), issue: 'partial_pair' };
}

export async function readRefreshToken(): Promise<string | null> {
  await changes;
  return secureStore.get(REFRESH);
}

/** Stores the pair of a sign-in; where that fails, the session lives as long as the process. */
export function storeTokens(access: string, refresh: string): Promise<void> {
  const started = startEpoch();
  return change(async () => {
    await started;
    await writePair(access, refresh);
    await removePlainCopies();
    await keyValueStore.set(ISSUED_BY, API_BASE);
    await unmarkEnded();
  });
}

/** Stores a refreshed pair, unless another tab has ended the session that it belongs to. */
export function storeRenewedTokens(access: string, refresh: string): Promise<void> {
  return change(async () => {
    if (!(await isEpochOver())) await writePair(access, refresh);
  });
}

/** Signs every tab out. A session that another tab has begun since is left alone. */
export function endStoredSession(): Promise<void> {
  // Marked outside the queue too, which a stalled write may hold up until the page is closed.
  const ending = isEpochOver().then(async (isOver) => {
    if (!isOver) await Promise.all([markEnded(), startEpoch()]);
    return !isOver;
  });
  return change(async () => {
    if (await ending) await removePair();
  });
}

async function writePair(access: string, refresh: string): Promise<void> {
  await Promise.all([secureStore.set(ACCESS, access), secureStore.set(REFRESH, refresh)]);
}

/** False when a token may be left. */
async function removePair(): Promise<boolean> {
  await markEnded();
  // Each on its own: one that fails must not keep the others.
  const removals = [secureStore.remove(ACCESS), secureStore.remove(REFRESH), removePlainCopies()];
  return (await Promise.allSettled(removals)).every(({ status }) => status === 'fulfilled');
}

function deleteStoredTokens(): Promise<void> {
  return change(async () => {
    if (await removePair()) await unmarkEnded();
  });
}

async function markEnded(): Promise<void> {
  try {
    await keyValueStore.set(ENDED, '1');
  } catch {
    signOutCookie.set(true);
    // Full storage still allows a removal, and tokens of no known issuer are never used.
    await keyValueStore.remove(ISSUED_BY).catch(() => {});
  }
}

async function unmarkEnded(): Promise<void> {
  signOutCookie.set(false);
  await keyValueStore.remove(ENDED);
}

export async function removeHomescreenPins(): Promise<void> {
  await Promise.all(PINS.map(keyValueStore.remove));
}

let changes: Promise<void> = Promise.resolve();

/** Serialised: a write that finished after a later sign-out would restore the session. */
function change(work: () => Promise<unknown>): Promise<void> {
  changes = changes.then(work).then(
    () => {},
    () => {},
  );
  return changes;
}

/** Retries, as the key store may fail right after the phone is unlocked; null when it never answered. */
async function readWithRetry(): Promise<StoredTokens | null> {
  await changes;
  for (const pause of [...READ_PAUSES_MS, null]) {
    try {
      const [access, refresh] = await Promise.all([
        secureStore.get(ACCESS),
        secureStore.get(REFRESH),
      ]);
      return { access, refresh };
    } catch {
      if (pause !== null) await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return null;
}

/** Older builds kept the pair in plain storage: it moves into the key store. */
async function takePlainCopies(): Promise<StoredTokens> {
  const [access, refresh] = await Promise.all([
    keyValueStore.get(ACCESS),
    keyValueStore.get(REFRESH),
  ]);
  if (access && refresh) {
    await storeTokens(access, refresh);
    return { access, refresh };
  }
  if (access || refresh) await removePlainCopies();
  return NOTHING;
}

async function removePlainCopies(): Promise<void> {
  await Promise.all([keyValueStore.remove(ACCESS), keyValueStore.remove(REFRESH)]);
}

/** Tokens, pins and images from another API base must not be used with this one. */
async function forgetOtherService(): Promise<void> {
  await deleteStoredTokens();
  await removeHomescreenPins();
  clearHomescreenWidgetData();
  await keyValueStore.set(ISSUED_BY, API_BASE);
}
