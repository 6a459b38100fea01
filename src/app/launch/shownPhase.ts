import { useState } from 'react';
import { invitation } from '../invitation/invitation';
import { launchPhase, type LaunchPhase } from './launchPhase';

/** The phase on screen: an open invitation covers every phase but `boot`. */
export type ShownPhase = LaunchPhase | 'invite';

type Sight = { shown: ShownPhase; before: ShownPhase };

/** The shown phase and the previous one; `boot` until the locale is ready. */
export function useShownPhase(ready: boolean): Sight {
  const phase = launchPhase.useValue();
  const invited = invitation.useSelector((open) => open !== null && !open.awaitsSignIn);
  const shown = !ready || phase === 'boot' ? 'boot' : invited ? 'invite' : phase;
  const [sight, setSight] = useState<Sight>({ shown, before: 'boot' });
  if (sight.shown === shown) return sight;
  const next: Sight = { shown, before: sight.shown };
  setSight(next);
  return next;
}
