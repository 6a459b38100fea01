import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DOCUMENT_CHANNEL_SCRIPT } from '../../web/bundled/documentChannel';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';
import { forwardEscape, returnStolenFocus } from './frameFocus.web';

// A page's own CSP can't stop it from navigating away with data; the parent's `frame-src` can.
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = "frame-src 'none'";
document.head.append(policy);

/** What a page has painted reaches the screen by then, even while many others are being drawn. */
const SCREEN_MS = 1000;

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scriptBeforeContent, scriptAfterContent, backgroundColor } = props;
  const page = withFirstScripts(html, DOCUMENT_CHANNEL_SCRIPT, scriptBeforeContent);
  const { life, isDown, takeDown, reload, bringBack } = useDocumentLife(page);
  /** The new frame, over the old one until it has painted: an empty frame in between would flash. */
  const [frames, setFrames] = useState([{ id: 0, life, page, isShown: true }]);
  const newest = frames.at(-1);
  if (newest?.life !== life || newest.page !== page) {
    const shown = frames.filter((frame) => frame === frames[0] && frame.life === life);
    const id = (newest?.id ?? 0) + 1;
    setFrames([...shown, { id, life, page, isShown: shown.length === 0 }]);
  }

  const holder = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  const inject = (script: string) =>
    newestWindow(holder.current)?.postMessage({ pelmoraScript: script }, '*');
  useImperativeHandle(ref, () => ({ inject, reload }));

  useEffect(() => {
    function onMessage({ source, data }: MessageEvent) {
      // A sandboxed frame has an opaque origin, so it is identified by its window.
      if (source !== newestWindow(holder.current)) return;
      if (typeof data === 'string') latest.current.onMessage?.(data);
      if (data?.pelmoraEscape) forwardEscape(holder.current);
      if (!data?.pelmoraPainted) return;
      setFrames(showNewest);
      setTimeout(setFrames, SCREEN_MS, keepNewest);
    }
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);

  const onFocusAbuse = useEffectEvent(takeDown);
  useEffect(
    () =>
      returnStolenFocus(
        () => holder.current,
        () => onFocusAbuse(),
      ),
    [],
  );

  const lastLoaded = useRef(-1);
  function onLoad(id: number) {
    if (id !== newest?.id) return;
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

/** At 0 the browser would not paint the frame at all. */
const ALMOST_NONE = 0.01;

type Frame = { id: number; life: number; page: string; isShown: boolean };

const showNewest = (frames: Frame[]) =>
  frames.map((frame, place) => (place === frames.length - 1 ? { ...frame, isShown: true } : frame));

const keepNewest = (frames: Frame[]) => frames.slice(-1);

function newestWindow(holder: HTMLElement | null): Window | null {
  const frame = holder?.lastElementChild;
  return frame instanceof HTMLIFrameElement ? frame.contentWindow : null;
}

const HOLDER = { position: 'relative', width: '100%', height: '100%' } as const;
const FRAME = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;
