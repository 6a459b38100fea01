import { track } from '../../analytics/analytics';
import { hasSession, onSessionLost, takeSessionLoadIssue } from '../../api/tokens';
import { initLocale } from '../../i18n/locale';
import { createStore } from '../../lib/store';
import { startActivityTracking } from '../../session/memberActivity';
import { fetchFirstScreen } from '../home/firstScreen';
import { loadTelegramLogin } from '../auth/telegram/storedChallenge';
import { followLinks } from '../links/followLinks';
import { installPushRouting } from '../push/pushRouting';
import { followBoot } from './followBoot';
import { launchPhase, launchPhaseForSession } from './launchPhase';
import { endLostSession, resetSession } from './session';

export const localeReady = createStore(false);

/** Brings the client to its first screen, and keeps it going until the returned function is called. */
export function startApp(): () => void {
  let running = true;
  const language = initLocale();
  const stops = [
    whileSignedIn(startActivityTracking),
    onSessionLost((cause) => {
      track('auth_session_lost', { cause });
      endLostSession();
    }),
    followBoot(),
    followLinks(language),
    // The tour hands over to the sign-in at once for as long as there is none.
    launchPhase.subscribe(() => {
      if (launchPhase.get() === 'training') launchPhase.set('auth');
    }),
  ];
  void language.then(() => localeReady.set(true));
  installPushRouting({ ready: false });
  void chooseFirstPhase(() => running);
  return () => {
    running = false;
    for (const stop of stops) stop();
  };
}

async function chooseFirstPhase(isRunning: () => boolean) {
  try {
    const signedIn = await hasSession();
    if (!isRunning()) return;
    if (signedIn) fetchFirstScreen();
    const challenge = signedIn ? null : await loadTelegramLogin();
    if (!isRunning()) return;
    if (!signedIn) {
      const cause = takeSessionLoadIssue();
      if (cause) track('auth_session_lost', { cause });
      resetSession();
    }
    launchPhase.set(launchPhaseForSession(signedIn, challenge !== null));
  } catch {
    if (!isRunning()) return;
    resetSession();
    launchPhase.set('training');
  }
}

/** Runs a service for as long as somebody is signed in and past the first questions. */
function whileSignedIn(start: () => () => void): () => void {
  let stop: (() => void) | null = null;
  function follow() {
    const wanted = launchPhase.get() === 'app';
    if (wanted && !stop) stop = start();
    if (!wanted) end();
  }
  function end() {
    stop?.();
    stop = null;
  }
  const unsubscribe = launchPhase.subscribe(follow);
  follow();
  return () => {
    unsubscribe();
    end();
  };
}
