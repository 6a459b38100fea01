import { API_BASE } from '@/platform/network/service';
import { secureStore } from '@/platform/storage/secureStore';
import { isBotLink } from '@/platform/system/botLink';

const STORED = 'pelmora.auth.telegramChallenge';

/** A sign-in that waits for its user to confirm it in Telegram. */
export type TelegramChallenge = {
  id: string;
  token: string;
  botUrl: string;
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

function readChallenge(text: string): TelegramChallenge | null {
  try {
    const { id, token, botUrl, apiBase } = JSON.parse(text) as Partial<TelegramChallenge>;
    const usable = apiBase === API_BASE && isText(id) && isText(token) && isBotLink(botUrl);
    return usable ? { id, token, botUrl, apiBase } : null;
  } catch {
    return null;
  }
}

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
