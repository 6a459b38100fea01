import { otherTabs } from '@/platform/storage/otherTabs';
import { ApiError } from './errors';
import { isNewerTokenStored, isTokenOld } from './tokenAge';
import {
  checkOtherTabs,
  currentSession,
  getRefreshToken,
  hasTokens,
  loseSession,
  renewTokens,
  takeNewerTokens,
} from './tokens';
import { rawRequest } from './transport/request';

const REFRESH_REJECTED_CODES = ['REFRESH_TOKEN_INVALID', 'TOKEN_TYPE_MISMATCH', 'USER_INACTIVE'];

let running: { session: number; renewed: Promise<boolean> } | null = null;

/** Refreshes the tokens, single-flight. False when the session is over; rejects when that couldn't be determined. */
export function tryRefresh(): Promise<boolean> {
  const session = currentSession();
  if (running?.session === session) return running.renewed;
  const refresh = {
    session,
    // A refresh token works once: of two tabs that sent it together, one would end the session of both.
    renewed: otherTabs
      .withLock('pelmora.auth.refresh', () => refreshTokens(session))
      .finally(() => {
        if (running === refresh) running = null;
      }),
  };
  running = refresh;
  return refresh.renewed;
}

async function refreshTokens(session: number): Promise<boolean> {
  await checkOtherTabs();
  if (!hasTokens()) return false;
  const token = await getRefreshToken().catch(() => {
    throw new ApiError('KEYCHAIN_UNAVAILABLE', 'Keychain is unavailable.');
  });
  // A result for a session that has ended meanwhile must not affect the next one.
  const isOver = () => session !== currentSession();
  if (isOver()) return false;
  if (!token) {
    await loseSession('no_refresh_token');
    return false;
  }
  // Another tab that has renewed the session has used this refresh token up.
  if ((await isNewerTokenStored()) && (await takeNewerTokens(token))) {
    return isTokenOld() ? refreshTokens(session) : true;
  }
  if (isOver()) return false;
  try {
    const pair = await requestNewPair(token);
    return await renewTokens(session, pair.access_token, pair.refresh_token);
  } catch (error) {
    if (isOver()) return false;
    if (!(error instanceof ApiError && REFRESH_REJECTED_CODES.includes(error.code))) throw error;
    if (await takeNewerTokens(token)) return true;
    if (!isOver()) await loseSession('refresh_rejected');
    return false;
  }
}

/** Exchanges a refresh token; nothing is kept. */
export async function requestNewPair(token: string) {
  const options = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ refresh_token: token }),
  };
  const pair = await rawRequest<{ access_token?: unknown; refresh_token?: unknown } | null>(
    '/auth/refresh',
    options,
    { repeats: true },
  );
  const { access_token, refresh_token } = pair ?? {};
  if (isToken(access_token) && isToken(refresh_token)) return { access_token, refresh_token };
  throw new ApiError('BAD_RESPONSE', 'The refresh reply has no tokens.');
}

function isToken(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
