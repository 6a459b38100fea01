import { useEffect, useRef, type RefObject } from 'react';
import { captureError } from '@/analytics/analytics';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { useSceneActive } from '@/ui/motion/sceneActivity';

/** Reloads a page whose render process was killed, once it is visible. */
export function usePageLoss(page: RefObject<DocumentViewHandle | null>, mode: string) {
  const active = useSceneActive();
  const state = useRef<'there' | 'lost' | 'loading'>('there');

  const bringBack = useStableCallback(() => {
    if (!active || state.current !== 'lost') return;
    state.current = 'loading';
    page.current?.reload();
  });
  useEffect(bringBack, [active, bringBack]);

  return {
    gone() {
      if (state.current !== 'there') return;
      state.current = 'lost';
      const error = new Error('Widget WebKit content process terminated');
      captureError(error, { where: 'widget_webview_terminated', mode });
      bringBack();
    },
    loaded() {
      state.current = 'there';
    },
  };
}
