import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DocumentViewProps } from './documentView.types';

// Stands before the page's own scripts: gives them the channel they know from the phone, and takes scripts
// in as inline elements, because the page's policy forbids every other way to run a text.
const BRIDGE = `<script>(function () {
  var host = window.parent;
  window.ReactNativeWebView = { postMessage: function (text) { host.postMessage(String(text), '*'); } };
  window.addEventListener('message', function (event) {
    if (event.source !== host || typeof event.data !== 'object' || !event.data) return;
    if (typeof event.data.pelmoraScript !== 'string') return;
    event.stopImmediatePropagation();
    var script = document.createElement('script');
    script.textContent = event.data.pelmoraScript;
    document.documentElement.appendChild(script).remove();
  });
})();</script>`;

function inlineScript(script: string | undefined): string {
  // "</script" inside a string of the script would end the element early.
  return script ? `<script>${script.replaceAll('</script', '<\\/script')}</script>` : '';
}

function withBridge(html: string, scriptBeforeContent?: string): string {
  const start = BRIDGE + inlineScript(scriptBeforeContent);
  const head = /<head[^>]*>/i.exec(html);
  if (!head) return start + html;
  const place = head.index + head[0].length;
  return html.slice(0, place) + start + html.slice(place);
}

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scriptBeforeContent, scriptAfterContent, backgroundColor } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [generation, setGeneration] = useState(0);
  const page = useMemo(() => withBridge(html, scriptBeforeContent), [html, scriptBeforeContent]);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  useImperativeHandle(ref, () => ({
    inject: (script) => frame.current?.contentWindow?.postMessage({ pelmoraScript: script }, '*'),
    reload: () => setGeneration((count) => count + 1),
  }));

  useEffect(() => {
    function onMessage(event: MessageEvent) {
      // A sandboxed page has no origin of its own; its window is what tells it from all others.
      if (event.source !== frame.current?.contentWindow || typeof event.data !== 'string') return;
      latest.current.onMessage?.(event.data);
    }
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);

  return (
    <iframe
      key={generation}
      ref={frame}
      title={props.title ?? ''}
      data-testid={props.testID}
      sandbox="allow-scripts"
      srcDoc={page}
      scrolling={props.scrollEnabled ? 'auto' : 'no'}
      onLoad={() => {
        if (scriptAfterContent) {
          frame.current?.contentWindow?.postMessage({ pelmoraScript: scriptAfterContent }, '*');
        }
        latest.current.onLoadEnd?.();
      }}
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
