import { openRoute, topRoute } from '../../lib/navigation';
import { confirmUnsaved } from '../../ui/feedback/confirmUnsaved';
import { hasUnsentInput } from '../../ui/navigation/unsentInput';

/**
 * Closes the pushed screens, which would hide the tab that a push or a link opens. It asks first when that would
 * lose an unsent message, as a screen's own leave guard does for its edits.
 */
export function returnHome() {
  if (topRoute.get() === 'home') return;
  const leave = () => void openRoute('home');
  if (hasUnsentInput()) confirmUnsaved({ onDiscard: leave });
  else leave();
}
