/*
 * Wraps changes to dashboards, widgets and homescreen pins with what the user notices: a toast, a
 * haptic or an analytics event. The change itself is made by the functions imported from
 * `dashboardChanges` and `homescreenPins`, or by a callback or promise of the caller. Most results
 * come back as an outcome or a boolean, so callers check that instead of catching errors.
 */
import { track } from '@/analytics/analytics';
import {
  notifySaved,
  notifySaveFailed,
  saveWithFeedback,
  type SaveOutcome,
} from '@/ui/feedback/saveFeedback';
import { success } from '@/ui/tokens/haptics';
import { removeDashboard, setDashboardHidden } from './dashboardChanges';
import { isPinned, pinWhenAdapted, togglePinned, type HomescreenPin } from './homescreenPins';

/** Dashboard and widget actions with their toasts. */

export function setDashboardHiddenWithFeedback(
  id: string,
  hidden: boolean,
  texts: { hidden: string; shown: string },
): Promise<SaveOutcome<void>> {
  // The text is chosen by the state being asked for, so it has to fit the moment after the save.
  const saved = hidden ? texts.hidden : texts.shown;
  return saveWithFeedback(() => setDashboardHidden(id, hidden), { saved, placement: 'edge' });
}

export function removeDashboardWithFeedback(id: string, saved: string): Promise<SaveOutcome<void>> {
  return saveWithFeedback(() => removeDashboard(id), { saved, placement: 'edge' });
}

/** Whether the widget is gone. */
export async function removeWidgetWithFeedback(
  widgetId: string,
  remove: () => Promise<unknown>,
  { removed, failed }: { removed: string; failed?: string },
): Promise<boolean> {
  const { ok } = await saveWithFeedback(remove, { saved: removed, failed, placement: 'edge' });
  // Tracked after a successful removal alone, so failed attempts don't count as removed widgets.
  if (ok) track('widget_removed', { widget_id: widgetId });
  return ok;
}

/** Reports only a failed save, and only if that order is still the latest. */
export async function persistWidgetOrderWithFeedback({
  save,
  onSettled,
  isCurrent,
  failedMessage,
}: {
  /**
   * Already running when it is passed in; this function waits for it and can't start it again.
   */
  save: Promise<unknown>;
  onSettled: (saved: boolean) => void;
  isCurrent: () => boolean;
  failedMessage: string;
}): Promise<void> {
  let saved = false;
  try {
    await save;
    saved = true;
  } catch (error) {
    // The error ends here and isn't thrown on. If a newer order has replaced this one, its failure
    // stays silent, as the user no longer sees that order.
    if (isCurrent()) notifySaveFailed(error, 'edge', failedMessage);
  } finally {
    // Runs after success and failure alike, and after `isCurrent` was asked, so `onSettled` may
    // change what counts as current.
    onSettled(saved);
  }
}

/** Whether the widget is pinned now; see `pinWhenAdapted`. */
export function pinAdaptedHomescreenWidget(pin: HomescreenPin, adaptationStatus: string): boolean {
  // Has to be read before `pinWhenAdapted`, which may pin the widget. Comparing the two limits the
  // haptic and the event to the call that really pinned it; repeated calls just return true.
  const wasPinned = isPinned(pin.widgetId);
  const pinned = pinWhenAdapted(pin, adaptationStatus);
  if (pinned && !wasPinned) {
    success();
    track('widget_pinned_home', { widget_id: pin.widgetId, pinned: true });
  }
  return pinned;
}

export function unpinHomescreenWidgetWithFeedback(pin: HomescreenPin, message: string): void {
  // `togglePinned` would pin a widget that isn't pinned, hence the check. The toast and the event
  // follow in both cases.
  if (isPinned(pin.widgetId)) togglePinned(pin);
  notifySaved(message, 'edge');
  track('widget_pinned_home', { widget_id: pin.widgetId, pinned: false });
}
