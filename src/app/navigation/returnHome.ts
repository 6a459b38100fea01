import { openRoute, topRoute } from '@/lib/navigation';
import { askAboutUnsent } from '@/ui/navigation/unsentInput';
import { closeSheets } from '@/ui/sheet/openSheets';
import { invitation } from '../invitation/openInvitation';
import { launchPhase } from '../launch/launchPhase';

/** Closes the sheets and pushed screens. When that would lose something it asks first, and a refusal closes nothing. */
export function closeScreens(onClosed: () => void) {
  askAboutUnsent(() => {
    closeSheets();
    if (topRoute.get() !== 'home') openRoute('home');
    onClosed();
  });
}

/** The same for whatever else hides the tab that a link or a notification opens, and then calls `open`. */
export function returnHome(open: () => void) {
  closeScreens(() => {
    uncoverScreens();
    open();
  });
}

/** Closes only what hides the pushed screens, for one that opens over them. */
export function uncoverScreens() {
  closeSheets();
  invitation.set(null);
  // The set-up keeps its draft, and goes on from it.
  if (launchPhase.get() === 'onb') launchPhase.set('app');
}
