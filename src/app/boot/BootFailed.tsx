import { retryBoot, startBootOver } from '../launch/followBoot';
import { logout } from '../launch/session';
import { BootErrorScreen } from './BootErrorScreen';
import { bootState } from './bootState';
import { useBootDiagnostics } from './useBootDiagnostics';

/** The error screen with its lines for support, for as long as the boot has not succeeded. */
export default function BootFailed() {
  const { status, failure, transient } = bootState.useValue();
  const diagnostics = useBootDiagnostics(status === 'failed', failure, startBootOver);
  return (
    <BootErrorScreen
      busy={status === 'retrying'}
      transient={transient}
      diagnostics={diagnostics}
      onRetry={retryBoot}
      onRelogin={() => logout('boot_screen')}
    />
  );
}
