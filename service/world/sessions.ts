/*
 * Keeps sign-in sessions in memory as two maps, one for access tokens and one for refresh tokens,
 * both keyed by the token itself. A pair comes from issue, personOf turns an access token into a
 * person, and renew trades a refresh token for another pair. Expiry is judged against the given
 * clock at the moment of use, so outdated entries stay in the maps until they are cleared.
 */
import { randomUUID } from 'node:crypto';
import { Failure } from '../http/failure.ts';
import type { Clock } from './clock.ts';

const ACCESS_MINUTES = 15;
const REFRESH_DAYS = 30;
/** Grace period: a refresh whose response was lost is retried with the old token and gets the same pair. */
const REPEAT_SECONDS = 60;

export type Tokens = { access_token: string; refresh_token: string };

type Issued = { personId: string; until: number };
/**
 * `renewed` is null until the token is used; then it holds the pair given out and the end of the
 * grace period.
 */
type Refresh = Issued & { renewed: { tokens: Tokens; until: number } | null };

export type Sessions = ReturnType<typeof createSessions>;

export function createSessions(clock: Clock) {
  const access = new Map<string, Issued>();
  const refresh = new Map<string, Refresh>();

  function issue(personId: string): Tokens {
    const tokens = { access_token: `a-${randomUUID()}`, refresh_token: `r-${randomUUID()}` };
    access.set(tokens.access_token, { personId, until: clock.later({ minutes: ACCESS_MINUTES }) });
    // 30 * 24 * 60 = 43200 minutes. A renewal issues a new refresh token, so the thirty days start
    // again with it.
    refresh.set(tokens.refresh_token, {
      personId,
      until: clock.later({ minutes: REFRESH_DAYS * 24 * 60 }),
      renewed: null,
    });
    return tokens;
  }

  return {
    issue,

    personOf(authorization: string | undefined): string {
      const token = authorization?.replace(/^Bearer /, '');
      // A header of just "Bearer " leaves an empty string and counts as no sign-in, like a missing
      // header.
      if (!token)
        throw new Failure('AUTH_REQUIRED', 401, { ru: 'Нужен вход', en: 'Sign in first' });
      // Asked before the lookup, which would otherwise report a refresh token as an expired
      // session. Used refresh tokens stay in the map and are recognised too.
      if (refresh.has(token)) throw wrongToken();
      const session = access.get(token);
      if (!session || session.until <= clock.ms()) {
        throw new Failure('ACCESS_TOKEN_INVALID', 401, {
          ru: 'Сессия истекла',
          en: 'The session has expired',
        });
      }
      return session.personId;
    },

    /** A new pair for a refresh token, which is used up by it. */
    renew(token: string): Tokens {
      if (access.has(token)) throw wrongToken();
      const session = refresh.get(token);
      const repeated = session?.renewed;
      // Must precede the next check, which refuses used tokens. With a renewal at 12:00:00, a
      // retry at 12:00:45 gets the same pair, and one at 12:01:00 is refused.
      if (repeated && repeated.until > clock.ms()) return repeated.tokens;
      if (!session || repeated || session.until <= clock.ms()) {
        throw new Failure('REFRESH_TOKEN_INVALID', 401, {
          ru: 'Сессия истекла',
          en: 'The session has expired',
        });
      }
      const tokens = issue(session.personId);
      session.renewed = { tokens, until: clock.later({ minutes: REPEAT_SECONDS / 60 }) };
      return tokens;
    },

    /** Expires every access token. */
    expire() {
      // Refresh tokens stay, so a client that is now refused can still renew its session.
      access.clear();
    },

    /** Revokes every session. */
    revoke() {
      access.clear();
      refresh.clear();
    },
  };
}

const wrongToken = () =>
  new Failure('TOKEN_TYPE_MISMATCH', 401, {
    ru: 'Не тот токен',
    en: 'This token serves another purpose',
  });
