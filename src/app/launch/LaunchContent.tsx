import { firstScreen } from '../../ui/lazy/lazyScreen';
import { BootLoading } from '../boot/BootLoading';
import { bootState } from '../boot/bootState';
import { acceptInvitation, finishInvitation, invitation, resolveInvite } from '../links/invitation';
import { AuthScreen, SignedInApp } from './firstScreens';
import { launchPhase, phaseAfterAuthentication } from './launchPhase';
import { logout } from './session';
import type { ShownPhase } from './shownPhase';

const BootFailed = firstScreen(() => import('../boot/BootFailed'));
const InvitedScreen = firstScreen(() => import('../invitation/InvitedScreen'));
const OrganizationStartScreen = firstScreen(() => import('../invitation/OrganizationStartScreen'));

/** Waits for the tour's exit animation, which the keyboard would disturb. */
const AFTER_TOUR_MS = 680;

type Props = { phase: ShownPhase; before: ShownPhase };

export function LaunchContent({ phase, before }: Props) {
  switch (phase) {
    case 'invite':
      return <OpenInvitation />;
    case 'auth':
      return (
        <AuthScreen
          autoFocusDelayMs={before === 'training' ? AFTER_TOUR_MS : 0}
          onDone={continueSignedIn}
        />
      );
    case 'org-choice':
      return <OrganizationStartScreen onJoin={resolveInvite} onLogout={() => logout('user')} />;
    case 'app':
      return <BootedApp />;
    default:
      return null;
  }
}

function continueSignedIn(hasOrgs: boolean) {
  if (invitation.get()?.awaitsSignIn) void finishInvitation();
  else launchPhase.set(phaseAfterAuthentication(hasOrgs));
}

function OpenInvitation() {
  const open = invitation.useValue();
  if (!open) return null;
  return (
    <InvitedScreen
      orgName={open.orgName}
      invitedBy={open.invitedBy}
      inviteeName={open.inviteeName}
      role={open.role}
      onAccept={acceptInvitation}
      onDismiss={() => invitation.set(null)}
    />
  );
}

function BootedApp() {
  const { status } = bootState.useValue();
  if (status === 'loading') return <BootLoading />;
  return status === 'ok' ? <SignedInApp /> : <BootFailed />;
}
