import { useState } from 'react';
import { invitation } from '../invitation/invitation';
import { launchPhase, type LaunchPhase } from './launchPhase';

/** The phase on screen: an open invitation covers every phase but `boot`. */
export type ShownPhase = LaunchPhase | 'invite';

type PhaseOnScreen = { shown: ShownPhase; before: ShownPhase };

/** The shown phase and the previous one; `boot` until the locale is ready. */
export function useShownPhase(ready: boolean): PhaseOnScreen {
  const phase = launchPhase.useValue();
  const invited = invitation.useSelector((open) => open !== null && !open.awaitsSignIn);
  const shown = !ready || phase === 'boot' ? 'boot' : invited ? 'invite' : phase;
  const [onScreen, setOnScreen] = useState<PhaseOnScreen>({ shown, before: 'boot' });
  if (onScreen.shown === shown) return onScreen;
  const next: PhaseOnScreen = { shown, before: onScreen.shown };
  setOnScreen(next);
  return next;
}
