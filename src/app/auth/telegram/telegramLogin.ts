/*
 * Runs a Telegram sign-in as a state machine in one store: a start gets a challenge, stores it and
 * opens the bot, and repeated polls ask whether it was confirmed. A confirmation saves the tokens
 * and sets `success`; expiry or a terminal code drops the challenge, while other poll failures
 * leave it open. Replies can arrive after a restart, a cancel or an unmount, so `attempts` guards
 * starts and resumes, `cancels` and `left` guard confirmations, and the identity of the challenge
 * guards the other poll results.
 */
import { track } from '@/analytics/analytics';
import { auth, type LoginReply } from '@/api/account/auth';
import { saveTokens } from '@/api/tokens';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { errorCodeOf, isApiError } from '@/lib/errorCode';
import { patchStore } from '@/lib/state/patchStore';
import { createStore } from '@/lib/state/store';
import { API_BASE } from '@/platform/network/service';
import { openBotLink } from '@/platform/system/botLink';
import { links } from '@/platform/system/links';
import type { PendingLink } from '@/platform/system/links.types';
import { success } from '@/ui/tokens/haptics';
import {
  clearTelegramLogin,
  hasExpired,
  loadTelegramLogin,
  saveTelegramLogin,
  type TelegramChallenge,
} from './storedChallenge';

export type TelegramLoginStatus =
  | 'idle'
  | 'starting'
  | 'waiting'
  | 'checking'
  | 'network-error'
  | 'expired'
  | 'error'
  | 'success';

type TelegramLogin = {
  status: TelegramLoginStatus;
  /** The challenge being polled, if any. */
  challenge: TelegramChallenge | null;
  /** The last attempt to open Telegram did nothing. */
  openFailed: boolean;
  /** Known from the sign-in until the client goes on with it. */
  hasOrgs: boolean | null;
};

const IDLE: TelegramLogin = { status: 'idle', challenge: null, openFailed: false, hasOrgs: null };

export const TELEGRAM_POLL_MS = 1_800;

/** Codes that end the polling. */
const TELEGRAM_TERMINAL_CODES = [
  'TELEGRAM_AUTH_EXPIRED',
  'TELEGRAM_AUTH_INVALID',
  'TELEGRAM_ACCOUNT_CONFLICT',
  'USER_INACTIVE',
];

/** The Telegram sign-in controller, one per sign-in screen. */
export function createTelegramLogin() {
  const login = createStore(IDLE);
  const attempts = createLatestRequest();
  // From unmount on, a confirmation no longer signs in, and a start that ends late keeps its
  // challenge in storage.
  let left = false;
  let starting = false;
  let storing = false;
  /** Bumped on each cancel, so that a late confirmation doesn't sign the user in. */
  let cancels = 0;
  let askedAt = 0;

  const change = (part: Partial<TelegramLogin>) => patchStore(login, part);

  /** Goes on with a sign-in from before the client was closed. */
  async function resume() {
    // Undoes an earlier `leave`: when the effect runs again on the same controller, confirmations
    // must count again.
    left = false;
    const isLatest = attempts.begin();
    const challenge = await loadTelegramLogin();
    if (challenge && isLatest()) change({ challenge, status: 'checking' });
  }

  /** Call it within the press. */
  async function start() {
    if (starting) return;
    starting = true;
    // Called before the first await, since browsers tie opening a window to the press.
    const bot = links.openLater(t('onb.auth.telegramOpening'));
    const isLatest = attempts.begin();
    // Removing the old challenge makes a poll under way no longer current, so its `pending` or its
    // error can't overwrite `starting`.
    login.set({ ...IDLE, status: 'starting' });
    try {
      const challenge = await requestChallenge();
      await saveTelegramLogin(challenge);
      if (isLatest()) {
        change({ challenge, status: 'waiting' });
        void openBot(bot);
      } else if (!left) {
        // A cancel or a success may have cleared the storage before this challenge was saved, so
        // it is cleared again.
        await clearTelegramLogin();
      }
    } catch (error) {
      reportFailure(error);
      if (isLatest()) change({ status: 'error' });
    }
    bot.drop();
    starting = false;
  }

  async function openBot(link?: PendingLink) {
    const { challenge } = login.get();
    if (!challenge) return;
    change({ openFailed: false });
    if (!(await openBotLink(challenge.botUrl, link))) change({ openFailed: true });
  }

  /** Asks once whether the user has confirmed. */
  async function poll() {
    const { challenge } = login.get();
    if (!challenge) return;
    const isCurrent = () => login.get().challenge === challenge;
    if (hasExpired(challenge)) return end('expired');
    // Shown on the first poll and after a pause; on every poll it would flicker.
    if (Date.now() - askedAt > 2 * TELEGRAM_POLL_MS) change({ status: 'checking' });
    // Polls 1,800 ms apart stay under the 3,600 ms limit, while one after a pause of 10 seconds
    // exceeds it and shows `checking` again.
    askedAt = Date.now();
    const cancelsBefore = cancels;
    try {
      const reply = await auth.telegramPoll(challenge.id, challenge.token);
      if (reply.status === 'complete' && reply.login) {
        // There is no `isCurrent` check here: a user who pressed start again and then confirmed
        // the earlier challenge is still signed in. A cancel in between raises the count, say from
        // 0 to 1, and the confirmation is ignored.
        if (!left && cancels === cancelsBefore) await finish(reply.login);
      } else if (isCurrent()) {
        change({ status: 'waiting' });
      }
    } catch (error) {
      if (!isCurrent()) return;
      const over = isApiError(error) && TELEGRAM_TERMINAL_CODES.includes(error.code);
      if (over) await fail(error);
      else change({ status: 'network-error' });
    }
  }

  async function finish({ tokens, has_orgs: hasOrgs }: LoginReply) {
    storing = true;
    try {
      await saveTokens(tokens.access_token, tokens.refresh_token);
      await clearTelegramLogin();
      if (left) return;
      // A start still under way would otherwise put its new challenge and `waiting` over the
      // success.
      attempts.drop();
      success();
      track('auth_login_succeeded', { method: 'telegram', has_orgs: hasOrgs });
      login.set({ ...IDLE, status: 'success', hasOrgs });
    } catch (error) {
      await fail(error);
    } finally {
      storing = false;
    }
  }

  function fail(error: unknown) {
    reportFailure(error);
    return end(errorCodeOf(error) === 'TELEGRAM_AUTH_EXPIRED' ? 'expired' : 'error');
  }

  function end(status: 'expired' | 'error') {
    // Without a challenge `poll` returns at once, so no later poll changes this status.
    change({ status, challenge: null });
    return clearTelegramLogin();
  }

  async function cancel() {
    // The session is beginning already.
    if (storing) return;
    cancels += 1;
    attempts.drop();
    login.set(IDLE);
    await clearTelegramLogin();
  }

  return {
    login,
    resume,
    start,
    openBot,
    poll,
    cancel,
    // Back to null, so the hand-over isn't scheduled again when the app next becomes active.
    handedOver: () => change({ hasOrgs: null }),
    /** Call on unmount. An open challenge stays stored for the next screen. */
    leave() {
      left = true;
      attempts.drop();
    },
  };
}

/**
 * Stamps the challenge with the current API base, which loading compares before a later start of
 * the client may poll with it.
 */
async function requestChallenge(): Promise<TelegramChallenge> {
  const asked = await auth.telegramStart();
  track('auth_code_requested', { method: 'telegram' });
  return {
    id: asked.challenge_id,
    token: asked.poll_token,
    botUrl: asked.bot_url,
    expiresAt: asked.expires_at,
    apiBase: API_BASE,
  };
}

function reportFailure(error: unknown) {
  const code = errorCodeOf(error);
  const reason = code === 'TELEGRAM_AUTH_EXPIRED' ? 'expired' : 'other';
  track('auth_login_failed', { method: 'telegram', reason, code });
}
