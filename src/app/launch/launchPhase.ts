import { createStore } from '@/lib/state/store';

/** What the whole screen shows; every start begins with `boot`, and nothing returns to it. */
export type LaunchPhase = 'boot' | 'training' | 'auth' | 'org-choice' | 'onb' | 'app';

/** Survives logout: the logout sets the next phase itself. */
export const launchPhase = createStore<LaunchPhase>('boot');

export function launchPhaseForSession(hasSession: boolean, telegramPending = false): LaunchPhase {
  if (hasSession) return 'app';
  return telegramPending ? 'auth' : 'training';
}

export function phaseAfterAuthentication(hasOrgs: boolean): LaunchPhase {
  return hasOrgs ? 'app' : 'org-choice';
}
