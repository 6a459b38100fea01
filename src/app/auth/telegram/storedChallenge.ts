import { isServiceTimeKnown, serviceNow } from '@/lib/calendar/serviceClock';
import { API_BASE } from '@/platform/network/service';
import { secureStore } from '@/platform/storage/secureStore';
import { isBotLink } from '@/platform/system/botLink';

const STORED = 'pelmora.auth.telegramChallenge';

const DAY_MS = 86_400_000;

/** A sign-in that waits for its user to confirm it in Telegram. */
export type TelegramChallenge = {
  id: string;
  token: string;
  botUrl: string;
  /** By the service's clock. */
  expiresAt: string;
  /** The API base that issued it; it is invalid for any other. */
  apiBase: string;
};

/** Serves while the phone's key store is out of reach. Survives logout: it belongs to a sign-in in progress. */
let copy: string | null = null;

/** Keeps the sign-in for the next start, should the client be closed while its user is in Telegram. */
export async function saveTelegramLogin(challenge: TelegramChallenge): Promise<void> {
  copy = JSON.stringify(challenge);
  await secureStore.set(STORED, copy).catch(() => {});
}

export async function loadTelegramLogin(): Promise<TelegramChallenge | null> {
  const stored = (await secureStore.get(STORED).catch(() => null)) || copy;
  if (!stored) return null;
  const challenge = readChallenge(stored);
  if (!challenge) await clearTelegramLogin();
  return challenge;
}

export async function clearTelegramLogin(): Promise<void> {
  copy = null;
  await secureStore.remove(STORED).catch(() => {});
}

export function hasExpired({ expiresAt }: TelegramChallenge): boolean {
  // Before the first reply there is only the phone's clock, which may be wrong by hours.
  const leeway = isServiceTimeKnown() ? 0 : DAY_MS;
  return serviceNow() >= Date.parse(expiresAt) + leeway;
}

function readChallenge(text: string): TelegramChallenge | null {
  try {
    const { id, token, botUrl, expiresAt, apiBase } = JSON.parse(
      text,
    ) as Partial<TelegramChallenge>;
    const usable =
      apiBase === API_BASE &&
      isText(id) &&
      isText(token) &&
      isBotLink(botUrl) &&
      isText(expiresAt) &&
      Number.isFinite(Date.parse(expiresAt));
    return usable ? { id, token, botUrl, expiresAt, apiBase } : null;
  } catch {
    return null;
  }
}

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
