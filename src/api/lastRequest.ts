import { ApiError } from './errors';
import { requestNewPair } from './refresh';
import type { TokenPair } from './tokens';
import { AUTH_RETRY_CODES, rawRequest } from './transport/request';

/** Posts with the tokens of a session that has ended locally, without touching the next session. */
export async function postAfterSession(
  { access, refresh }: TokenPair,
  path: string,
  body: unknown,
): Promise<void> {
  const post = (token: string) =>
    rawRequest(path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      body: JSON.stringify(body),
    });
  try {
    if (access) return void (await post(access));
  } catch (error) {
    if (!(error instanceof ApiError && AUTH_RETRY_CODES.includes(error.code))) throw error;
  }
  if (refresh) await post((await requestNewPair(refresh)).access_token);
}
