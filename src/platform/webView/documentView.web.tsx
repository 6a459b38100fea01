import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DOCUMENT_CHANNEL_SCRIPT } from '@/web/bundled/documentChannel';
import { ALMOST_NONE, useDocumentFrames } from './documentFrames';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';
import { forwardEscape, returnStolenFocus } from './frameFocus.web';

// A page's own CSP can't stop it from navigating away with data; the parent's `frame-src` can.
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = "frame-src 'none'";
document.head.append(policy);

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scriptBeforeContent, scriptAfterContent, backgroundColor } = props;
  const page = withFirstScripts(html, DOCUMENT_CHANNEL_SCRIPT, scriptBeforeContent);
  const { life, isDown, remove, reload, bringBack, acceptMessage } = useDocumentLife(
    page,
    props.onRemoved,
  );
  const { frames, newestId, onPainted } = useDocumentFrames(life, page);

  const holder = useRef<HTMLDivElement>(null);
  const inject = (script: string) =>
    newestWindow(holder.current)?.postMessage({ pelmoraScript: script }, '*');
  useImperativeHandle(ref, () => ({ inject, reload }));

  const onMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    // A sandboxed frame has an opaque origin, so it is identified by its window.
    if (source !== newestWindow(holder.current) || !acceptMessage()) return;
    if (typeof data === 'string') props.onMessage?.(data);
    if (data?.pelmoraEscape) forwardEscape(holder.current);
    if (data?.pelmoraPainted) onPainted();
  });
  const onFocusAbuse = useEffectEvent(remove);

  // In Safari a page may run before a passive effect, and what it posts then would be lost.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => onMessage(event);
    window.addEventListener('message', listener);
    const stopGuard = returnStolenFocus(
      () => holder.current,
      () => onFocusAbuse(),
    );
    return () => {
      window.removeEventListener('message', listener);
      stopGuard();
    };
  }, []);

  const lastLoaded = useRef(-1);
  function onLoad(id: number) {
    if (id !== newestId) return;
    // A second load means that the page navigated away.
    if (lastLoaded.current === id) return bringBack();
    lastLoaded.current = id;
    if (scriptAfterContent) inject(scriptAfterContent);
    props.onLoadEnd?.();
  }

  if (isDown) return null;
  return (
    <div ref={holder} style={{ ...HOLDER, ...(StyleSheet.flatten(props.style) as object) }}>
      {frames.map((frame) => (
        <iframe
          key={frame.id}
          title={props.title ?? ''}
          data-testid={props.testID}
          sandbox="allow-scripts"
          allow={props.autoplay ? 'autoplay' : undefined}
          tabIndex={props.focusable === false ? -1 : undefined}
          srcDoc={frame.page}
          scrolling={props.scrollEnabled ? 'auto' : 'no'}
          onLoad={() => onLoad(frame.id)}
          style={{ ...FRAME, backgroundColor, opacity: frame.isShown ? 1 : ALMOST_NONE }}
        />
      ))}
    </div>
  );
}

function newestWindow(holder: HTMLElement | null): Window | null {
  const frame = holder?.lastElementChild;
  return frame instanceof HTMLIFrameElement ? frame.contentWindow : null;
}

const HOLDER = { position: 'relative', width: '100%', height: '100%' } as const;
const FRAME = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;
