import type { LocaleCode } from '../../i18n/locales';
import { api, apiForm } from '../client';
import {
  boolean,
  flag,
  id,
  listOf,
  numberOrZero,
  orElse,
  orNull,
  shape,
  text,
  textOrNull,
} from '../reply';
import { clearTokens, saveTokens } from '../tokens';
import { formWithFile } from '../uploads';

export type LoginReply = {
  tokens: { access_token: string; refresh_token: string };
  has_orgs: boolean;
};

export type TelegramChallenge = {
  challenge_id: string;
  poll_token: string;
  bot_url: string;
  expires_at: string;
};

export type UserRecord = {
  id: string;
  name?: string | null;
  email?: string | null;
  avatar_url?: string | null;
  is_support_team?: boolean | null;
  agent_enabled?: boolean | null;
  created_at?: string | null;
  locale?: string | null;
  /** Passed to the required-build record unchanged. */
  required_build?: unknown;
};

const readUser = shape<UserRecord>({
  id,
  name: textOrNull,
  email: textOrNull,
  avatar_url: textOrNull,
  is_support_team: orNull(boolean),
  agent_enabled: orNull(boolean),
  created_at: textOrNull,
  locale: textOrNull,
});

const readCodeSent = shape<{ cooldown_seconds: number }>({ cooldown_seconds: numberOrZero });

/** An older service says nothing here. */
const readCodeRequested = orElse(readCodeSent, { cooldown_seconds: 0 });

const readLogin = shape<LoginReply>({
  tokens: shape({ access_token: id, refresh_token: id }),
  has_orgs: flag,
});

const readChallenge = shape<TelegramChallenge>({
  challenge_id: id,
  poll_token: id,
  bot_url: id,
  expires_at: id,
});

/** A confirmation whose tokens can't be read counts as none yet. */
const readPoll = shape<{ status: string; login?: LoginReply | null }>({
  status: text,
  login: orNull(readLogin),
});

/** Sign-in blocks on these calls, so a hung connection must fail fast. */
const SIGN_IN_TIMEOUT_MS = 20_000;

const readAvatar = shape<{ avatar_url: string | null }>({ avatar_url: textOrNull });

const readDeletionPreview = shape<{ owned_organizations: { id: string; name: string }[] }>({
  owned_organizations: listOf(shape({ id, name: text })),
});

/** Signing in and out, and the user's own account. */
export const auth = {
  requestCode: (email: string) =>
    api('/auth/code/request', {
      method: 'POST',
      body: { email },
      auth: false,
      timeoutMs: SIGN_IN_TIMEOUT_MS,
    }).then(readCodeSent),

  /** Begins the session when the code is right. */
  async verifyCode(email: string, code: string): Promise<LoginReply> {
    const login = await api('/auth/code/verify', {
      method: 'POST',
      body: { email, code },
      auth: false,
      timeoutMs: SIGN_IN_TIMEOUT_MS,
    }).then(readLogin);
    await saveTokens(login.tokens.access_token, login.tokens.refresh_token);
    return login;
  },

  telegramStart: (signed = false) =>
    api('/auth/telegram/start', {
      method: 'POST',
      auth: signed,
      timeoutMs: SIGN_IN_TIMEOUT_MS,
    }).then(readChallenge),

  telegramPoll: (challengeId: string, pollToken: string, signed = false) =>
    api('/auth/telegram/poll', {
      method: 'POST',
      body: { challenge_id: challengeId, poll_token: pollToken },
      auth: signed,
      timeoutMs: SIGN_IN_TIMEOUT_MS,
    }).then(readPoll),

  me: () => api('/auth/me').then(readUser),

  updateName: (name: string) => api('/auth/profile', { method: 'PATCH', body: { name } }),

  setLocale: (locale: LocaleCode) => api('/auth/locale', { method: 'PUT', body: { locale } }),

  uploadAvatar: async (fileUri: string) =>
    apiForm('/auth/profile/avatar', await formWithFile('file', fileUri)).then(readAvatar),

  deleteAvatar: () => api('/auth/profile/avatar', { method: 'DELETE' }),

  requestEmailChange: (email: string) =>
    api('/auth/profile/email/request', { method: 'POST', body: { email } }).then(readCodeRequested),

  confirmEmailChange: (code: string) =>
    api('/auth/profile/email/confirm', { method: 'POST', body: { code } }),

  deletionPreview: () => api('/auth/account/deletion-preview').then(readDeletionPreview),

  async deleteAccount(organisationIds: string[] = []): Promise<void> {
    await api('/auth/account', {
      method: 'DELETE',
      body: { delete_organization_ids: organisationIds },
    });
    await clearTokens();
  },

  /** Clears the session locally, without a request. */
  logout: () => clearTokens({ keepHomescreenPins: true }),
};
