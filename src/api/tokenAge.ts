import { isRecord } from '@/lib/isRecord';
import { keyValueStore } from '@/platform/storage/keyValueStore';

const STORED = 'pelmora.auth.tokenAge';

/** A token that is refused sooner was revoked: that says nothing of how long others last. */
const SHORTEST_LIFE_MS = 5 * 60_000;

// Survives logout: how long a token lasts is the service's rule, and each sign-in notes its own time.
let issuedAt = Date.now();
let lifeMs = Infinity;

/** How long ago the access token was issued, by the phone's clock. */
export const tokenAgeMs = () => Date.now() - issuedAt;

/** Whether the access token has probably expired, by how long an earlier one lasted. */
export const isTokenOld = () => tokenAgeMs() >= lifeMs;

export function noteTokenIssued(): void {
  issuedAt = Date.now();
  save();
}

/** Leaves nothing on the device that tells when somebody used it. */
export function forgetTokenAge(): void {
  keyValueStore.remove(STORED).catch(() => {});
}

/** Notes the age at which a token was refused, although its session went on. */
export function noteTokenLife(ageMs: number): void {
  if (ageMs < SHORTEST_LIFE_MS || ageMs >= lifeMs) return;
  lifeMs = ageMs;
  save();
}

/** Reads what is known of the stored token, which another tab may have renewed. */
export async function loadTokenAge(): Promise<void> {
  const stored = await readStored();
  if (typeof stored.issuedAt === 'number') issuedAt = stored.issuedAt;
  if (typeof stored.lifeMs === 'number') lifeMs = stored.lifeMs;
}

/** Whether another tab has probably renewed the token since this one got its own. */
export async function isNewerTokenStored(): Promise<boolean> {
  const stored = await readStored();
  return typeof stored.issuedAt === 'number' && stored.issuedAt > issuedAt;
}

async function readStored(): Promise<Record<string, unknown>> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(STORED)) ?? '');
    return isRecord(stored) ? stored : {};
  } catch {
    return {};
  }
}

function save() {
  // JSON has no infinity: it stores null.
  keyValueStore.set(STORED, JSON.stringify({ issuedAt, lifeMs })).catch(() => {});
}
