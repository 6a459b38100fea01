import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import { DOCUMENT_CHANNEL_SCRIPT } from '@/web/bundled/documentChannel';
import { ALMOST_NONE, useDocumentFrames } from './documentFrames';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';
import { forwardEscape, onPressReported, PRESS_PROOF, returnStolenFocus } from './frameFocus.web';
import { EMPTY_PAGE, firstStart, nextStart } from './frameStart.web';

// A page's own CSP can't stop it from navigating away with data; the parent's `frame-src` can.
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = `frame-src ${EMPTY_PAGE.origin}${EMPTY_PAGE.pathname}`;
document.head.append(policy);

/** Nothing else tells in every browser that a frame's request has failed. */
const READY_WITHIN_MS = 5000;

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scriptBeforeContent, scriptAfterContent, backgroundColor } = props;
  const page = withFirstScripts(html, DOCUMENT_CHANNEL_SCRIPT, scriptBeforeContent);
  const { life, isDown, remove, reload, bringBack, acceptMessage } = useDocumentLife(
    page,
    props.onRemoved,
  );
  const [start, setStart] = useState(firstStart);
  const { frames, newestId, onPainted } = useDocumentFrames(life, page, start);

  const holder = useRef<HTMLDivElement>(null);
  const inject = (script: string) =>
    newestFrame(holder.current)?.contentWindow?.postMessage({ pelmoraScript: script }, '*');
  useImperativeHandle(ref, () => ({ inject, reload }));

  /** The frame whose empty page has come, and how often the newest frame has loaded anything. */
  const ready = useRef(-1);
  const loads = useRef({ id: -1, count: 0 });
  const onMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    // A sandboxed frame has an opaque origin, so it is identified by its window.
    const frame = newestFrame(holder.current);
    if (!frame || source !== frame.contentWindow || !acceptMessage()) return;
    if (typeof data === 'string') props.onMessage?.(data);
    // Only once for each frame: the second time it would be the page that asks for the proof.
    if (data?.pelmoraEmpty && newestId !== undefined && ready.current < newestId) {
      ready.current = newestId;
      frame.style.visibility = '';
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

  const ensureReady = useEffectEvent(async (id = -1) => {
    if (ready.current >= id) return;
    const newStart = await nextStart();
    // On a slow line the empty page may have come meanwhile.
    if (ready.current < id) setStart(newStart);
  });
  useEffect(() => {
    const timer = setTimeout(ensureReady, READY_WITHIN_MS, newestId);
    return () => clearTimeout(timer);
  }, [newestId]);

  function onLoad(id: number) {
    if (id !== newestId) return;
    if (loads.current.id !== id) loads.current = { id, count: 0 };
    loads.current.count += 1;
    // The first one is the empty page's.
    if (loads.current.count === 2) {
      if (scriptAfterContent) inject(scriptAfterContent);
      props.onLoadEnd?.();
    } else if (loads.current.count > 2) {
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
          {...frame.start}
          scrolling={props.scrollEnabled ? 'auto' : 'no'}
          onLoad={() => onLoad(frame.id)}
          style={{ ...FRAME, backgroundColor, opacity: frame.isShown ? 1 : ALMOST_NONE }}
        />
      ))}
    </div>
  );
}

function newestFrame(holder: HTMLElement | null): HTMLIFrameElement | null {
  const frame = holder?.lastElementChild;
  return frame instanceof HTMLIFrameElement ? frame : null;
}

const HOLDER = { position: 'relative', width: '100%', height: '100%' } as const;
/** Hidden until its empty page has come, because something else may come in its place. */
const FRAME = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  border: 0,
  visibility: 'hidden',
} as const;
