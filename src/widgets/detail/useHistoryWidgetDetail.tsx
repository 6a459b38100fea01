import { useEffect } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { RouteParams } from '@/lib/routes';
import { useModalOverlayRoute } from '@/ui/sheet/paging/modalOverlayRoute';
import { WidgetDetailScreen } from './WidgetDetailScreen';

/** What a pressed preview hands over to be shown in full. */
export type HistoryDetailRequest = {
  sourceIdentifier: string;
  sourceWidth: number;
  sourceHeight: number;
  title: string;
  html: string;
  dark: boolean;
};

/** A read-only widget detail over a sheet. Give `host` to the sheet as its `modalHost`; `enabled` is its visibility. */
export function useHistoryWidgetDetail(enabled: boolean) {
  const overlay = useModalOverlayRoute<RouteParams['widget-detail']>();
  const close = useStableCallback(overlay.close);
  useEffect(() => {
    if (!enabled) close();
  }, [enabled, close]);

  function openWidgetDetail(request: HistoryDetailRequest) {
    if (!enabled) return;
    const { sourceIdentifier, sourceWidth, sourceHeight, title, html, dark } = request;
    overlay.open({ sourceIdentifier, sourceWidth, sourceHeight, title, detailHtml: html, dark });
  }

  const host = overlay.host((params, navigation) => (
    <WidgetDetailScreen params={params} navigation={navigation} />
  ));
  return { openWidgetDetail, host };
}
