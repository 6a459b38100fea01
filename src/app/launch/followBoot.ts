import { loadPinnedWidgets } from '@/dashboards/homescreenPins';
import { apiEnabled } from '@/platform/network/service';
import { changeBoot } from '../boot/bootState';
import { runBoot, stopBoot, type BootTry } from '../boot/runBoot';
import { openHeldDestination } from '../destinations/openDestination';
import { installLiveActivityRegistration } from '../push/liveActivityTokens';
import { installPushHandler, syncPushToken } from '../push/pushToken';
import { SignedInApp } from './firstScreens';
import { launchPhase } from './launchPhase';
import { checkDraftOnce } from './resumeOnboarding';
import { endLostSession } from './session';

/** Loads what the home screen needs whenever the client comes to it. */
export function followBoot() {
  if (!apiEnabled) return;
  launchPhase.subscribe(() => {
    if (launchPhase.get() === 'app') boot();
    else stopBoot();
  });
}

export const retryBoot = () => boot('retry');
export const startBootOver = () => boot('startOver');

function boot(kind?: BootTry) {
  // On Android `import()` evaluates at once, so let the boot's requests leave first.
  setTimeout(SignedInApp.preload);
  runBoot(
    {
      onNoSession: endLostSession,
      installServices() {
        installPushHandler();
        installLiveActivityRegistration();
      },
      onNoOrganisation: () => launchPhase.set('org-choice'),
      onReady() {
        openHeldDestination();
        void syncPushToken();
        loadPinnedWidgets().catch(() => {});
        checkDraftOnce();
      },
    },
    kind,
  ).catch(() => changeBoot({ status: 'failed' }));
}
