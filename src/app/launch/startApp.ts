import { track } from '@/analytics/analytics';
import { followOtherTabs, hasSession, onSessionLost, takeSessionLoadIssue } from '@/api/tokens';
import { chooseLocale, languageShown } from '@/i18n/locale';
import { resetSessionState } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { prepareWhatsNew } from '@/release/whatsNew/whatsNew';
import { startActivityTracking } from '@/session/memberActivity';
import { prefetchFirstDashboard } from '@/widgets/live/prefetchFirstDashboard';
import { loadTelegramLogin } from '../auth/telegram/storedChallenge';
import { refreshOnReturn } from '../boot/refreshOnReturn';
import { followLinks } from '../links/followLinks';
import { followPushTaps } from '../push/pushRouting';
import { followUnrevokedToken, revokePushToken } from '../push/pushToken';
import { followBoot } from './followBoot';
import { launchPhase, launchPhaseForSession } from './launchPhase';
import { followOnboardingDraft } from './resumeOnboarding';
import { endLostSession, resetSession } from './session';

/** Survives logout: the language belongs to the device. */
export const localeReady = createStore(false);

/** Starts the process-wide services and chooses the first phase. */
export function startApp(): void {
  const language = chooseLocale();
  void language.then(languageShown).then(() => localeReady.set(true));
  whileSignedIn(startActivityTracking);
  whileSignedIn(refreshOnReturn);
  onSessionLost((cause) => {
    if (cause !== 'ended_in_other_tab') track('auth_session_lost', { cause });
    endLostSession();
  });
  followOtherTabs();
  followBoot();
  followOnboardingDraft();
  followPushTaps();
  followUnrevokedToken();
  // A start without a session resets the intents, and would drop that of the link with them.
  followLinks(chooseFirstPhase(language));
}

async function chooseFirstPhase(language: Promise<void>) {
  try {
    const signedIn = await hasSession();
    void prepareWhatsNew(signedIn);
    const challenge = signedIn ? null : await loadTelegramLogin();
    if (!signedIn) {
      const cause = takeSessionLoadIssue();
      if (cause) {
        track('auth_session_lost', { cause });
        void revokePushToken(null);
      }
      // The session, and so its drafts, may be there again at the next start.
      if (cause === 'keychain_unreadable') resetSessionState();
      else resetSession();
    }
    // The service words its replies in it, and the account may take it over. Its texts may still be on their way.
    await language;
    if (signedIn) void prefetchFirstDashboard();
    launchPhase.set(launchPhaseForSession(signedIn, challenge !== null));
  } catch {
    resetSessionState();
    launchPhase.set('training');
  }
}

/** Runs a service during the `app` phase. */
function whileSignedIn(start: () => () => void) {
  let stop: (() => void) | null = null;
  launchPhase.subscribe(() => {
    const wanted = launchPhase.get() === 'app';
    if (wanted && !stop) stop = start();
    if (!wanted) {
      stop?.();
      stop = null;
    }
  });
}
