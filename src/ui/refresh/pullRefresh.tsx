import { useEffect, useRef, useState } from 'react';
import { useT } from '../../i18n/translate';
import { notifyFailed, notifySaved } from '../feedback/saveFeedback';
import type { ToastPlacement } from '../feedback/toast';
import { colors } from '../tokens/colors';
import { tap } from '../tokens/haptics';
import { RefreshControl } from './refreshControl';
import { useStableCallback } from '../../lib/stableCallback';

type Feedback = {
  onStart?: () => void;
  onSuccess?: () => void;
  onFailure?: (error: unknown) => void;
};

/** Runs one load at a time and tells how it went, as long as the screen is there to hear it. */
export function usePullRefresh(load: () => unknown, feedback: Feedback = {}) {
  const [refreshing, setRefreshing] = useState(false);
  const busy = useRef(false);
  const shown = useRef(false);

  useEffect(() => {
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
    void Promise.resolve()
      .then(load)
      .then(
        () => shown.current && feedback.onSuccess?.(),
        (error: unknown) => shown.current && feedback.onFailure?.(error),
      )
      .catch(() => {}) // A failure to tell must not leave the spinner turning.
      .then(() => {
        busy.current = false;
        if (shown.current) setRefreshing(false);
      });
  });

  return { refreshing, onRefresh };
}

/** The pull-to-refresh of a scrolling list: what goes into its `refreshControl`. */
export function usePullRefreshControl(load: () => unknown, placement: ToastPlacement = 'edge') {
  const t = useT();
  const { refreshing, onRefresh } = usePullRefresh(load, {
    onStart: tap,
    onSuccess: () => notifySaved(t('common.refreshed'), placement),
    onFailure: () => notifyFailed(t('common.refreshFailed'), placement),
  });
  return <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.brand]} />;
}
