import { track } from '@/analytics/analytics';
import { auth } from '@/api/account/auth';
import { heldTokens } from '@/api/tokens';
import { languageShown } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { resetSessionState } from '@/lib/state/sessionReset';
import {
  removeExpiredValues,
  removeLeftInput,
  removeSessionValues,
} from '@/platform/storage/sessionValues';
import { showToast } from '@/ui/feedback/toast';
import { forgetDestinations } from '../destinations/openDestination';
import { revokePushToken } from '../push/pushToken';
import { launchPhase } from './launchPhase';

type LogoutReason = 'user' | 'account_deleted' | 'boot_screen';

/** Resets all session state except the stored tokens. */
export function resetSession() {
  resetSessionState();
  void removeSessionValues();
}

export function logout(reason: LogoutReason) {
  track('auth_logged_out', { reason });
  const ended = heldTokens();
  // The session ends locally at once; the remaining requests use a copy of its tokens.
  void auth.logout().catch(() => {});
  void revokePushToken(ended);
  resetSession();
  void removeLeftInput();
  launchPhase.set(reason === 'boot_screen' ? 'auth' : 'training');
  forgetDestinations();
}

/** The service rejected the session: the user has to sign in again. */
export function endLostSession() {
  void revokePushToken(null);
  resetSessionState();
  void removeExpiredValues();
  launchPhase.set('auth');
  // At a start its text may still be on its way.
  void languageShown().then(() => showToast(t('common.sessionExpired'), 'edge', 'warn'));
}
