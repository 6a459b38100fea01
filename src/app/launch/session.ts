import { track } from '../../analytics/analytics';
import { auth } from '../../api/account/auth';
import { heldTokens } from '../../api/tokens';
import { t } from '../../i18n/translate';
import { resetSessionState } from '../../lib/sessionReset';
import { removeSessionValues } from '../../platform/storage/persisted';
import { sessionFiles } from '../../platform/storage/sessionFiles';
import { showToast } from '../../ui/feedback/toast';
import { forgetPushToken, revokePushToken } from '../push/pushToken';
import { launchPhase, type LaunchPhase } from './launchPhase';

type LogoutReason = 'user' | 'account_deleted' | 'boot_screen';

/** Forgets all that belongs to whoever was signed in, but for the stored tokens. */
export function resetSession() {
  resetSessionState();
  void removeSessionValues();
  void sessionFiles.clear();
}

export function logout(reason: LogoutReason) {
  track('auth_logged_out', { reason });
  const ended = heldTokens();
  // The session ends here and now; what the service still has to hear, it hears in the old session's name.
  void auth.logout().catch(() => {});
  void revokePushToken(ended);
  leaveFor(reason === 'boot_screen' ? 'auth' : 'training');
}

/** The service no longer takes this session: its user has to sign in again. */
export function endLostSession() {
  void forgetPushToken();
  leaveFor('auth');
  showToast(t('common.sessionExpired'));
}

function leaveFor(phase: LaunchPhase) {
  resetSession();
  launchPhase.set(phase);
}
