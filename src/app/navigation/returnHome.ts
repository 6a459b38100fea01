import { openRoute, topRoute } from '@/lib/navigation';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { hasUnsentInput } from '@/ui/navigation/unsentInput';
import { closeSheets } from '@/ui/sheet/openSheets';

/**
 * Closes the pushed screens and sheets, which would hide the tab that a push or a link opens, and then calls `open`.
 * When that would lose an unsent message it asks first, and a refusal opens nothing.
 */
export function returnHome(open: () => void) {
  function leave() {
    if (topRoute.get() === 'home') closeSheets();
    else openRoute('home');
    open();
  }
  if (hasUnsentInput()) confirmUnsaved({ onDiscard: leave });
  else leave();
}
