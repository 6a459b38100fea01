import { useEffect, useRef, type RefObject } from 'react';
import type { DocumentViewHandle } from '../../../platform/webView/documentView.types';
import { useStableCallback } from '../../../lib/stableCallback';
import { PAGE_PAUSE_SCRIPT } from '../../../web/bundled/widgetPage';

export function pagePauseScript(paused: boolean): string {
  return `${PAGE_PAUSE_SCRIPT}\nwindow.__pelmoraPause(${paused});true`;
}

/** Holds a page's movements while nobody sees it. Call what it returns whenever the page has loaded again. */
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
