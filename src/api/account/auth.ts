import type { LocaleCode } from '@/i18n/locales';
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
import { isSameText } from '../sameText';
import { changeOnce } from '../sendOnce';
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

type CodeSent = { cooldown_seconds: number };

/** The cooldown of a code that an unanswered try has sent comes with a refusal, under another name. */
const readCodeSent = (value: unknown): CodeSent => {
  const sent = shape<CodeSent & { retry_in_seconds: number }>({
    cooldown_seconds: numberOrZero,
    retry_in_seconds: numberOrZero,
  })(value);
  return { cooldown_seconds: Math.ceil(sent.cooldown_seconds || sent.retry_in_seconds) };
};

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

const readAvatar = shape<{ avatar_url: string | null }>({ avatar_url: textOrNull });

const readDeletionPreview = shape<{ owned_organizations: { id: string; name: string }[] }>({
  owned_organizations: listOf(shape({ id, name: text })),
});

/** The second of two codes is refused for a while, which after a lost reply means that the first is on its way. */
const mailsCode = { repeats: true, provedBy: 'AUTH_CODE_COOLDOWN' };

/** Signing in and out, and the user's own account. */
export const auth = {
  requestCode: (email: string) =>
    api('/auth/code/request', {
      method: 'POST',
      body: { email },
      auth: false,
      ...mailsCode,
    }).then(readCodeSent),

  /** Begins the session when the code is right. */
  async verifyCode(email: string, code: string): Promise<LoginReply> {
    const login = await api('/auth/code/verify', {
      method: 'POST',
      body: { email, code },
      auth: false,
    }).then(readLogin);
    await saveTokens(login.tokens.access_token, login.tokens.refresh_token);
    return login;
  },

  telegramStart: (signed = false) =>
    api('/auth/telegram/start', {
      method: 'POST',
      auth: signed,
      repeats: true,
    }).then(readChallenge),

  telegramPoll: (challengeId: string, pollToken: string, signed = false) =>
    api('/auth/telegram/poll', {
      method: 'POST',
      body: { challenge_id: challengeId, poll_token: pollToken },
      auth: signed,
    }).then(readPoll),

  me: () => api('/auth/me').then(readUser),

  updateName: (name: string) => api('/auth/profile', { method: 'PATCH', body: { name } }),

  /** Sent again with each load of `me` until the service has taken it. */
  setLocale: (locale: LocaleCode) =>
    api('/auth/locale', { method: 'PUT', body: { locale }, reloads: false }),

  uploadAvatar: async (fileUri: string) =>
    apiForm('/auth/profile/avatar', await formWithFile('file', fileUri), {
      repeats: true,
      changes: '/auth/profile/avatar',
    }).then(readAvatar),

  deleteAvatar: () => api('/auth/profile/avatar', { method: 'DELETE' }),

  requestEmailChange: (email: string) =>
    api('/auth/profile/email/request', { method: 'POST', body: { email }, ...mailsCode }).then(
      readCodeRequested,
    ),

  /** `email` is the address that the code was sent to. */
  confirmEmailChange: (code: string, email: string) =>
    changeOnce<unknown>({
      key: ['email', email, code],
      async find() {
        const user = await auth.me();
        return isSameText(user.email, email) ? user : undefined;
      },
      send: () => api('/auth/profile/email/confirm', { method: 'POST', body: { code } }),
    }),

  deletionPreview: () => api('/auth/account/deletion-preview').then(readDeletionPreview),

  async deleteAccount(organisationIds: string[] = []): Promise<void> {
    await api('/auth/account', {
      method: 'DELETE',
      body: { delete_organization_ids: organisationIds },
      provedBy: 'USER_INACTIVE',
    });
    await clearTokens();
  },

  /** Clears the session locally, without a request. */
  logout: () => clearTokens({ keepHomescreenPins: true }),
};
