/*
 * Turns a load function into the state and handler of a pull-to-refresh control. A pull sets the
 * busy flag, shows the spinner and starts the load; the outcome goes to the feedback callbacks,
 * and then the flag and the spinner are cleared. usePullRefreshControl adds a haptic tap and
 * translated toasts.
 */
import { useEffect, useRef, useState } from 'react';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { notifyFailed, notifySaved } from '../feedback/saveFeedback';
import type { ToastPlacement } from '../feedback/toast';
import { colors } from '../tokens/colors';
import { tap } from '../tokens/haptics';
import { RefreshControl } from './refreshControl';

type Feedback = {
  onStart?: () => void;
  onSuccess?: () => void;
  onFailure?: (error: unknown) => void;
};

/** Runs one load at a time and shows the outcome while the screen is still mounted. */
export function usePullRefresh(load: () => unknown, feedback: Feedback = {}) {
  const [refreshing, setRefreshing] = useState(false);
  // A ref, because a second pull can come before the re-render that updates `refreshing`.
  const busy = useRef(false);
  const shown = useRef(false);

  useEffect(() => {
    // Set in the effect and not just as an initial value, since React's strict mode runs the
    // cleanup and then the effect again.
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const onRefresh = useStableCallback(() => {
    if (busy.current) return;
    busy.current = true;
    setRefreshing(true);
    feedback.onStart?.();
    // Starting load inside a promise chain makes a synchronous throw a rejection like any other,
    // so it too ends in onFailure and frees the hook.
    void Promise.resolve()
      .then(load)
      .then(
        () => shown.current && feedback.onSuccess?.(),
        (error: unknown) => shown.current && feedback.onFailure?.(error),
      )
      .catch(() => {}) // An error in the feedback must not leave the spinner running.
      .then(() => {
        // Cleared last, after success, failure or an error in the feedback; until then further
        // pulls are ignored.
        busy.current = false;
        if (shown.current) setRefreshing(false);
      });
  });

  return { refreshing, onRefresh };
}

/** The element for a list's `refreshControl` prop. */
export function usePullRefreshControl(load: () => unknown, placement: ToastPlacement = 'edge') {
  const t = useT();
  const { refreshing, onRefresh } = usePullRefresh(load, {
    onStart: tap,
    onSuccess: () => notifySaved(t('common.refreshed'), placement),
    onFailure: () => notifyFailed(t('common.refreshFailed'), placement),
  });
  return <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.brand]} />;
}
