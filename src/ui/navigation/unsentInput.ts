import { createContext, use, useEffect } from 'react';
import { orgGuard } from '@/session/orgGuard';

export const InPushedScreen = createContext(false);

const inputs = new Set<{ isSameOrg: () => boolean }>();

/** Declares input that would be lost if its pushed screen closed. Does nothing in a tab, which stays mounted. */
export function useUnsentInput(hasInput: boolean) {
  const atRisk = use(InPushedScreen) && hasInput;
  useEffect(() => {
    if (!atRisk) return undefined;
    const input = { isSameOrg: orgGuard() };
    inputs.add(input);
    return () => void inputs.delete(input);
  }, [atRisk]);
}

/** The screens of an organisation that was just left don't count: they close whatever the user answers. */
export function hasUnsentInput(): boolean {
  return [...inputs].some(({ isSameOrg }) => isSameOrg());
}
