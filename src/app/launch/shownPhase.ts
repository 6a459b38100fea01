import { useState } from 'react';
import { invitation } from '../links/invitation';
import { launchPhase, type LaunchPhase } from './launchPhase';

/** What is really on screen: an open invitation stands before every phase but the first. */
export type ShownPhase = LaunchPhase | 'invite';

type Sight = { shown: ShownPhase; before: ShownPhase };

/** The shown phase and the one it followed; `boot` until the client can write a text. */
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
