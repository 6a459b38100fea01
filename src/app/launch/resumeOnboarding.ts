import { AppState } from 'react-native';
import { createSessionStore, sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import { openedJustNow } from '../destinations/openDestination';
import { launchPhase } from './launchPhase';

const draftChecked = createSessionStore(false);
const checking = createSessionStore(false);

/** Returns to an unfinished set-up whenever the app comes back from the background. */
export function followOnboardingDraft() {
  if (!apiEnabled) return;
  launchPhase.subscribe(() => {
    if (['onb', 'org-choice'].includes(launchPhase.get())) draftChecked.set(true);
  });
  let before = AppState.currentState;
  AppState.addEventListener('change', (state) => {
    if (before === 'background' && state === 'active') void checkDraft();
    before = state;
  });
}

/** The boot's check: a boot also follows the set-up itself, and must not lead back into it. */
export function checkDraftOnce() {
  if (draftChecked.get()) return;
  draftChecked.set(true);
  void checkDraft();
}

async function checkDraft() {
  if (launchPhase.get() !== 'app' || checking.get()) return;
  const isSameSession = sessionGuard();
  checking.set(true);
  try {
    const { loadDraft, shouldResumeOnboarding } = await import('@/onboarding/draft');
    if (!isSameSession()) return;
    const draft = await loadDraft();
    const stillHome = isSameSession() && launchPhase.get() === 'app' && !openedJustNow();
    if (stillHome && shouldResumeOnboarding(draft, getCurrentOrgId())) launchPhase.set('onb');
  } catch {
    // The draft is still there for the next check.
  } finally {
    if (isSameSession()) checking.set(false);
  }
}
