import { auth, type UserRecord } from '@/api/account/auth';
import { getWantedLocale, hasChosenLocale, setLocale } from '@/i18n/locale';
import { isLocale, type LocaleCode } from '@/i18n/locales';
import { errorCodeOf } from '@/lib/errorCode';
import { createSessionStore, sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { syncRequiredBuild } from '@/platform/storage/requiredBuild';
import { takeLeftInput } from '@/platform/storage/sessionValues';
import { isOfflineCode } from './demo/offlineCode';
import { pictureReplaced } from './replacedPictures';

export type SignedInUser = {
  /** Null when nobody is signed in. */
  userId: string | null;
  name: string;
  email: string;
  avatarUrl: string | null;
  /** Belongs to the service's own support team. */
  isSupportTeam?: boolean;
  /** Whether the agents are open to this user. */
  agentOpen?: boolean;
  createdAt?: string | null;
};

const SIGNED_OUT: SignedInUser = { userId: null, name: '', email: '', avatarUrl: null };

const DEMO_USER: SignedInUser = {
  userId: 'demo-user',
  name: 'Алия Нурланова',
  email: 'aliya@example.com',
  avatarUrl: null,
  isSupportTeam: true,
  agentOpen: true,
  createdAt: '2026-07-05T00:00:00Z',
};

const me = createSessionStore(apiEnabled ? SIGNED_OUT : DEMO_USER);

export const useMe = me.useValue;
export const getMe = me.get;
export const setMe = me.set;

export const useIsSupportTeam = () => me.useSelector((user) => user.isSupportTeam === true);
/** Whether features still in preview are shown. */
export const useTeamPreview = useIsSupportTeam;
export const useAgentOpen = () => me.useSelector((user) => user.agentOpen === true);

export async function refreshMe(): Promise<void> {
  if (!apiEnabled) return;
  const isSameSession = sessionGuard();
  const held = me.get();
  const record = await auth.me();
  if (!isSameSession()) return;
  // Queued before whatever the screens of this user read from storage.
  void takeLeftInput(record.id);
  syncRequiredBuild(record.required_build);
  // Asked for before a new name was saved, the reply would bring the old one back.
  if (me.get() === held) me.setIfChanged(userOf(record));
  agreeOnLanguage(record.locale);
}

export async function saveLocale(locale: LocaleCode): Promise<void> {
  if (apiEnabled) await auth.setLocale(locale);
}

export async function saveName(typed: string): Promise<void> {
  const name = typed.trim();
  await change(() => auth.updateName(name), { name });
}

export async function saveAvatar(fileUri: string): Promise<void> {
  const isSameSession = sessionGuard();
  const avatarUrl = apiEnabled ? (await auth.uploadAvatar(fileUri)).avatar_url : fileUri;
  if (!isSameSession()) return;
  pictureReplaced(avatarUrl);
  me.set({ ...me.get(), avatarUrl: avatarUrl ?? null });
}

export async function removeAvatar(): Promise<void> {
  await change(auth.deleteAvatar, { avatarUrl: null });
}

/** Has a code sent to the new address. Gives the seconds until another may be asked for. */
export async function requestEmailChange(email: string): Promise<number> {
  return apiEnabled ? (await auth.requestEmailChange(email)).cooldown_seconds : 0;
}

/** False when the code is wrong. */
export async function confirmEmailChange(code: string, email: string): Promise<boolean> {
  if (!apiEnabled && !isOfflineCode(code)) return false;
  try {
    return await change(() => auth.confirmEmailChange(code, email), { email });
  } catch (error) {
    if (errorCodeOf(error) === 'AUTH_CODE_INVALID') return false;
    throw error;
  }
}

/** Applies a change after the service has accepted it; false when the user signed out meanwhile. */
async function change(send: () => Promise<unknown>, changed: Partial<SignedInUser>) {
  const isSameSession = sessionGuard();
  if (apiEnabled) await send();
  if (!isSameSession()) return false;
  me.set({ ...me.get(), ...changed });
  return true;
}

function userOf(record: UserRecord): SignedInUser {
  const isSupportTeam = record.is_support_team ?? false;
  return {
    userId: record.id,
    name: record.name ?? '',
    email: record.email ?? '',
    avatarUrl: record.avatar_url ?? null,
    isSupportTeam,
    agentOpen: record.agent_enabled ?? isSupportTeam,
    createdAt: record.created_at ?? null,
  };
}

/** A language chosen on this device wins over the account's, and the account's over the device's own. */
function agreeOnLanguage(accountLocale: string | null | undefined) {
  const locale = getWantedLocale();
  if (!hasChosenLocale() && isLocale(accountLocale)) return setLocale(accountLocale);
  // An account without a language counts as Russian.
  const known = hasChosenLocale() ? accountLocale : 'ru';
  if (locale !== known) saveLocale(locale).catch(() => {});
}
