/*
 * Connects the load status of the session's points to the shared placeholder, and its retry to
 * `reloadPoints`, which drops the rejection because the status already carries the failure.
 */
import { useT } from '@/i18n/translate';
import { refreshPoints, usePointsLoadState } from '@/session/points';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';

export function PointsLoadState() {
  const t = useT();
  return (
    <ResourceLoadState
      status={usePointsLoadState().status}
      loadingText={t('org.pointsLoading')}
      errorText={t('org.pointsLoadFailed')}
      retryText={t('dash.retry')}
      onRetry={reloadPoints}
    />
  );
}

/** The load state shows a failure. */
export function reloadPoints() {
  refreshPoints().catch(() => {});
}
