import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { onUnclearOutcome } from '@/api/unclearOutcome';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { registerWidgetCallProvider } from '../host/calls/callProviders';
import { startLiveWidgetAutoRefresh } from './autoRefresh';
import { subscribeLiveWidgetsChanged } from './changes';
import { useOldFiguresNotice } from './useOldFiguresNotice';
import { createWidgetLoader } from './widgetLoader';
import { widgetsRequest } from './widgetsRequest';

type Options = {
  /** Set by the dashboard screen, whose loads are measured. */
  feed?: boolean;
};

/** A dashboard's widgets for a period, refreshed while mounted. */
export function useLiveWidgets(
  orgId: string | null | undefined,
  dashboardId: string | null | undefined,
  selection: PeriodSelection | null,
  { feed = false }: Options = {},
) {
  const t = useT();
  const request = widgetsRequest(orgId, dashboardId, selection);
  const [loader] = useState(() => createWidgetLoader(request));
  const { widgets, context, answered, settledKey, failed, loading } = loader.loaded.useValue();
  const key = request?.key ?? null;
  const isSettled = settledKey === key;
  const isShown = useSceneActive();
  useOldFiguresNotice(loader.loaded, feed && isShown);

  /** False on failure. A silent load keeps the current widgets visible. */
  const refetch = useStableCallback(async (showLoading = true) => {
    if (request) {
      return loader.load(request, showLoading ? (feed ? 'open' : 'visible') : 'silent');
    }
    loader.reset();
    return true;
  });

  useEffect(() => {
    void refetch();
    if (key === null) return undefined;
    return startLiveWidgetAutoRefresh(
      // A hidden browser tab would load the whole dashboard every minute. Under Jest there is no state.
      () => AppState.currentState !== 'background' && void refetch(false),
      (listener) => AppState.addEventListener('change', listener),
    );
  }, [key, feed, refetch]);

  useEffect(() => onUnclearOutcome(() => void refetch(false)), [refetch]);

  // The service writes the texts of widgets, too.
  const locale = useLocale();
  const loadedIn = useRef(locale);
  useEffect(() => {
    if (loadedIn.current !== locale) void refetch(false);
    loadedIn.current = locale;
  }, [locale, refetch]);

  const follow = useStableCallback((change: Parameters<typeof loader.follow>[1]) => {
    if (request) loader.follow(request, change);
  });
  useEffect(
    () => (dashboardId ? subscribeLiveWidgetsChanged(dashboardId, follow) : undefined),
    [dashboardId, follow],
  );

  useEffect(() => {
    const unregister = registerWidgetCallProvider(loader.callerFor);
    return () => {
      unregister();
      loader.reset();
    };
  }, [loader]);

  return {
    widgets,
    widgetsDashboardId: answered?.dashboardId ?? null,
    context,
    loading: key !== null && (loading || !isSettled),
    error: isSettled && failed ? t('common.unexpectedError') : null,
    refetch,
  };
}
