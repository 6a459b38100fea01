import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DOCUMENT_CHANNEL_SCRIPT } from '@/web/bundled/documentChannel';
import { ALMOST_NONE, useDocumentFrames } from './documentFrames';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';
import emptyPage from './emptyPage.html';
import { forwardEscape, onPressReported, PRESS_PROOF, returnStolenFocus } from './frameFocus.web';

/**
 * Where every frame begins; its page is then written into it. Unlike a frame made from a text, it has a header of its
 * own, which keeps the browser from connecting anywhere and limits nothing else of the client.
 */
const EMPTY_PAGE = new URL(emptyPage, window.location.href);

// A page's own CSP can't stop it from navigating away with data; the parent's `frame-src` can.
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = `frame-src ${EMPTY_PAGE.origin}${EMPTY_PAGE.pathname}`;
document.head.append(policy);

const RETRY_MS = 1000;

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

  /** The frame whose empty page has come, and how often the newest frame has loaded anything. */
  const ready = useRef(-1);
  const loads = useRef({ id: -1, count: 0 });
  const onMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    // A sandboxed frame has an opaque origin, so it is identified by its window.
    if (source !== newestWindow(holder.current) || !acceptMessage()) return;
    if (typeof data === 'string') props.onMessage?.(data);
    // Only once for each frame: the second time it would be the page that asks for the proof.
    if (data?.pelmoraEmpty && newestId !== undefined && ready.current < newestId) {
      ready.current = newestId;
      source?.postMessage({ page, proof: PRESS_PROOF }, { targetOrigin: '*' });
    }
    if (data?.pelmoraPressed) onPressReported(data.pelmoraPressed);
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

  function onLoad(id: number) {
    if (id !== newestId) return;
    if (loads.current.id !== id) loads.current = { id, count: 0 };
    loads.current.count += 1;
    if (loads.current.count === 1) {
      // Without a connection, the browser shows a page of its own in the place of the empty one.
      setTimeout(() => ready.current < id && reload(), RETRY_MS);
    } else if (loads.current.count === 2) {
      if (scriptAfterContent) inject(scriptAfterContent);
      props.onLoadEnd?.();
    } else {
      // The page navigated away.
      bringBack();
    }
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
          // A picture in a window of its own would lie over everything else.
          allow={`picture-in-picture 'none'${props.autoplay ? '; autoplay' : ''}`}
          tabIndex={props.focusable === false ? -1 : undefined}
          src={EMPTY_PAGE.href}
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
