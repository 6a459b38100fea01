import { reportClientError, track } from '@/analytics/analytics';
import { auth } from '@/api/account/auth';
import { cooldownSecondsOf } from '@/api/account/mailedCode';
import { isOutcomeUnknown } from '@/api/errors';
import { t } from '@/i18n/translate';
import { errorCodeOf, isApiError } from '@/lib/errorCode';
import { apiEnabled } from '@/platform/network/service';
import { isOfflineCode } from '@/session/demo/offlineCode';
import { getOrganizations } from '@/session/organisations';
import { saveErrorMessage } from '@/ui/feedback/saveFeedback';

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

/** Survives logout: a code whose check went unanswered was used up if it was right, and is then refused. */
const uncheckedCodes = new Set<string>();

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
    if (isOutcomeUnknown(error)) uncheckedCodes.add(address + code);
    if (!isApiError(error) || reason !== 'AUTH_CODE_INVALID')
      return { failure: saveErrorMessage(error) };
    return uncheckedCodes.has(address + code) ? { failure: t('onb.auth.codeSpent') } : 'wrong';
  }
}

const REASONS: Record<string, string> = { AUTH_CODE_INVALID: 'invalid_code', NETWORK: 'network' };

function checkOffline(code: string): Verdict {
  return isOfflineCode(code) ? { hasOrgs: getOrganizations().length > 0 } : 'wrong';
}
