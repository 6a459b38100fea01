import { createContext, use, useEffect } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { orgGuard } from '@/session/orgGuard';
import { confirmUnsaved } from '../feedback/confirmUnsaved';

export const InPushedScreen = createContext(false);

/** Asks what to do with the input, and calls `leave` unless the user stays. */
type Ask = (leave: () => void) => void;

const inputs = new Set<{ isSameOrg: () => boolean; ask: Ask }>();

/** Declares input that would be lost if its pushed screen closed. Does nothing in a tab, which stays mounted. */
export function useUnsentInput(hasInput: boolean, ask: Ask = askToDiscard) {
  const atRisk = use(InPushedScreen) && hasInput;
  const onAsk = useStableCallback(ask);
  useEffect(() => {
    if (!atRisk) return undefined;
    const input = { isSameOrg: orgGuard(), ask: onAsk };
    inputs.add(input);
    return () => void inputs.delete(input);
  }, [atRisk, onAsk]);
}

/**
 * Calls `leave` once the user has agreed to lose each such input, the topmost screen's first. Those of an organisation
 * that was just left don't count: their screens close whatever the user answers.
 */
export function askAboutUnsent(leave: () => void, asked: readonly object[] = []) {
  const input = [...inputs].findLast((one) => one.isSameOrg() && !asked.includes(one));
  if (input) input.ask(() => askAboutUnsent(leave, [...asked, input]));
  else leave();
}

const askToDiscard: Ask = (leave) => confirmUnsaved({ onDiscard: leave });
