import { useEffect, useRef, type RefObject } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { PAGE_PAUSE_SCRIPT } from '@/web/bundled/widgetPage';

export function pagePauseScript(paused: boolean): string {
  return `${PAGE_PAUSE_SCRIPT}\nwindow.__pelmoraPause(${paused});true`;
}

/** Pauses a page's animations while it is hidden. Call the returned function after each page load. */
export function usePagePause(page: RefObject<DocumentViewHandle | null>, active: boolean) {
  const sent = useRef(false);

  useEffect(() => {
    if (sent.current === !active) return;
    sent.current = !active;
    page.current?.inject(pagePauseScript(!active));
  }, [page, active]);

  return useStableCallback(() => {
    if (sent.current) page.current?.inject(pagePauseScript(true));
  });
}
