import { reportClientError, track } from '../../../analytics/analytics';
import { auth } from '../../../api/account/auth';
import { errorCodeOf, isApiError } from '../../../lib/errorCode';
import { buildSettings } from '../../../platform/version/buildSettings';
import { apiEnabled } from '../../../platform/network/service';
import { getOrganizations } from '../../../session/organisations';
import { saveErrorMessage } from '../../../ui/feedback/saveFeedback';

export const CODE_LENGTH = 6;

/** Mails a code. Gives the seconds until another may be asked for, and what to say when it failed. */
export async function sendCode(address: string): Promise<{ wait: number; failure?: string }> {
  try {
    const { cooldown_seconds: wait } = await auth.requestCode(address);
    track('auth_code_requested', { method: 'email' });
    return { wait };
  } catch (error) {
    return { wait: cooldownSecondsOf(error), failure: saveErrorMessage(error) };
  }
}

/** The cooldown from a rate-limit error, if that is what this is. */
export function cooldownSecondsOf(error: unknown): number {
  if (!isApiError(error) || error.code !== 'AUTH_CODE_COOLDOWN') return 0;
  const { data } = error as { data?: { retry_in_seconds?: unknown } | null };
  const wait = data?.retry_in_seconds;
  return typeof wait === 'number' && wait > 0 ? Math.ceil(wait) : 0;
}

type Verdict = { hasOrgs: boolean } | { failure: string } | 'wrong';

/** Signs in with a mailed code. */
export async function checkCode(address: string, code: string): Promise<Verdict> {
  if (!apiEnabled) return checkOffline(code);
  try {
    const { has_orgs: hasOrgs } = await auth.verifyCode(address, code);
    track('auth_login_succeeded', { method: 'email', has_orgs: hasOrgs });
    return { hasOrgs };
  } catch (error) {
    const reason = errorCodeOf(error);
    track('auth_login_failed', {
      method: 'email',
      reason: REASONS[reason] ?? 'other',
      code: reason,
    });
    reportClientError(error, 'auth_verify');
    return isApiError(error) && reason === 'AUTH_CODE_INVALID'
      ? 'wrong'
      : { failure: saveErrorMessage(error) };
  }
}

const REASONS: Record<string, string> = { AUTH_CODE_INVALID: 'invalid_code', NETWORK: 'network' };

/** The demo has one code, which its build names; a build without one lets nobody in. */
function checkOffline(code: string): Verdict {
  const right = buildSettings.offlineCode !== '' && code === buildSettings.offlineCode;
  return right ? { hasOrgs: getOrganizations().length > 0 } : 'wrong';
}
