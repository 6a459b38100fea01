/*
 * Chooses what to draw for the current launch phase and decides what follows when that screen is
 * done. The screens report back through callbacks, and the handlers here either set launchPhase,
 * which brings the next screen, or hand over to the invitation functions. The open invitation and
 * the boot status are read from shared stores, so those two phases also redraw without a change of
 * phase.
 */
import { useEffect } from 'react';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { firstScreen, lazyScreen } from '@/ui/lazy/lazyScreen';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { useForegroundReload } from '@/ui/timing/appActive';
import { BootLoading } from '../boot/BootLoading';
import { bootState } from '../boot/bootState';
import {
  accepting,
  acceptInvitation,
  finishAcceptInvite,
  resolveInvite,
} from '../invitation/invitation';
import { invitation } from '../invitation/openInvitation';
import { AuthScreen, SignedInApp, TrainingDemoFlow } from './firstScreens';
import { launchPhase, phaseAfterAuthentication } from './launchPhase';
import { TOUR_SLIDE_MS } from './PhaseView';
import { logout } from './session';
import type { ShownPhase } from './shownPhase';

/**
 * Created once at module level, because a component made anew during a render would be a different
 * type to React and lose its state each time.
 */
const BootFailed = firstScreen(() => import('../boot/BootFailed'));
const InvitedScreen = firstScreen(() => import('../invitation/InvitedScreen'));
const OrganizationStartScreen = firstScreen(() => import('../invitation/OrganizationStartScreen'));
const OnboardingFlow = lazyScreen(() => import('@/onboarding/OnboardingFlow'), <ScreenSpinner />);

type Props = { phase: ShownPhase; before: ShownPhase };

export function LaunchContent({ phase, before }: Props) {
  switch (phase) {
    case 'invite':
      return <OpenInvitation />;
    case 'training':
      return <Tour />;
    case 'auth':
      return (
        <AuthScreen
          // The tour slides away first; a keyboard would cut into that.
          autoFocusDelayMs={before === 'training' ? TOUR_SLIDE_MS : 0}
          onDone={continueSignedIn}
        />
      );
    case 'org-choice':
      return <OrganizationStart />;
    case 'onb':
      return <OnboardingFlow onClose={openApp} onFinished={openApp} />;
    case 'app':
      return <BootedApp />;
    default:
      return null;
  }
}

function Tour() {
  // After a sign-out nothing has fetched the sign-in yet, and it must be there to slide in.
  useEffect(() => AuthScreen.preload(), []);
  return <TrainingDemoFlow onDone={() => launchPhase.set('auth')} />;
}

function continueSignedIn(hasOrgs: boolean) {
  // finishAcceptInvite sets the next phase itself when it ends, so hasOrgs plays no part on this
  // path.
  if (invitation.get()?.awaitsSignIn) void finishAcceptInvite();
  else launchPhase.set(phaseAfterAuthentication(hasOrgs));
}

const openApp = () => launchPhase.set('app');

function OrganizationStart() {
  // They may have joined one on another device, or been taken back.
  useForegroundReload(async () => {
    await refreshOrgs();
    // The phase is checked after the wait, since the user may have logged out or opened an
    // invitation while the list was loading.
    if (getOrganizations().length > 0 && launchPhase.get() === 'org-choice') openApp();
  });
  // A failed lookup resolves to the text that the screen shows, while a found invitation goes into
  // the store.
  return <OrganizationStartScreen onJoin={resolveInvite} onLogout={() => logout('user')} />;
}

function OpenInvitation() {
  const open = invitation.useValue();
  // True during the check for a session as well as during the acceptance itself.
  const busy = accepting.useValue();
  // The store can be emptied, by a dismissal for example, while this is still mounted.
  if (!open) return null;
  return (
    <InvitedScreen
      orgName={open.orgName}
      invitedBy={open.invitedBy}
      inviteeName={open.inviteeName}
      role={open.role}
      busy={busy}
      onAccept={acceptInvitation}
      onDismiss={() => invitation.set(null)}
    />
  );
}

function BootedApp() {
  // Any status other than 'loading' and 'ok' ends at the failure screen.
  const { status } = bootState.useValue();
  if (status === 'loading') return <BootLoading />;
  return status === 'ok' ? <SignedInApp /> : <BootFailed />;
}
