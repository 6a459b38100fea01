import { useState } from 'react';
import { invitation } from '../invitation/openInvitation';
import { launchPhase, type LaunchPhase } from './launchPhase';

/** The phase on screen: an open invitation covers every phase but `boot`. */
export type ShownPhase = LaunchPhase | 'invite';

type PhaseOnScreen = {
  shown: ShownPhase;
  before: ShownPhase;
  /** What an invitation covers: it stays as it is, with whatever was typed, until the invitation is answered. */
  covered: LaunchPhase | null;
};

/** The shown phase and the previous one; `boot` until the locale is ready. */
export function useShownPhase(ready: boolean): PhaseOnScreen {
  const phase = launchPhase.useValue();
  const invited = invitation.useSelector((open) => open !== null && !open.awaitsSignIn);
  const shown = !ready || phase === 'boot' ? 'boot' : invited ? 'invite' : phase;
  const [{ shown: last, before }, setOnScreen] = useState<Record<'shown' | 'before', ShownPhase>>({
    shown,
    before: 'boot',
  });
  if (last !== shown) setOnScreen({ shown, before: last });
  return { shown, before, covered: shown === 'invite' && before === phase ? phase : null };
}
