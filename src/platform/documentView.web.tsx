import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DOCUMENT_CHANNEL_SCRIPT } from '../web/bundled/documentChannel';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';

// A page's own policy can't keep it from leaving for another address, data and all; that of the window around can.
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = "frame-src 'none'";
document.head.append(policy);

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scriptBeforeContent, scriptAfterContent, backgroundColor } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const page = withFirstScripts(html, DOCUMENT_CHANNEL_SCRIPT, scriptBeforeContent);
  const { life, isDown, reload, bringBack } = useDocumentLife(page);
  /** The page, and the life in which it was loaded: a second load of the same is something else. */
  const loaded = useRef<string>(undefined);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  const inject = (script: string) =>
    frame.current?.contentWindow?.postMessage({ pelmoraScript: script }, '*');
  useImperativeHandle(ref, () => ({ inject, reload }));

  useEffect(() => {
    function onMessage(event: MessageEvent) {
      // A sandboxed page has no origin of its own; its window is what tells it from all others.
      if (event.source !== frame.current?.contentWindow || typeof event.data !== 'string') return;
      latest.current.onMessage?.(event.data);
    }
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);

  function onLoad() {
    const now = `${life} ${page}`;
    if (loaded.current === now) return bringBack();
    loaded.current = now;
    if (scriptAfterContent) inject(scriptAfterContent);
    props.onLoadEnd?.();
  }

  if (isDown) return null;
  return (
    <iframe
      key={life}
      ref={frame}
      title={props.title ?? ''}
      data-testid={props.testID}
      sandbox="allow-scripts"
      tabIndex={props.focusable === false ? -1 : undefined}
      srcDoc={page}
      scrolling={props.scrollEnabled ? 'auto' : 'no'}
      onLoad={onLoad}
      style={{
        border: 0,
        width: '100%',
        height: '100%',
        backgroundColor,
        ...(StyleSheet.flatten(props.style) as React.CSSProperties),
      }}
    />
  );
}
