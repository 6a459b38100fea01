import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { isLocalDocumentRequest, LOCAL_DOCUMENT_ORIGINS } from '../../lib/localDocument';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';

// Nothing comes from the network, not even a load that slips by: the library lets loads through when the
// client is too busy to answer its question in time. Its own switch for the cache would undo the mode.
const OFFLINE = { cacheMode: 'LOAD_CACHE_ONLY', cacheEnabled: undefined };

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scrollEnabled = false, backgroundColor = 'transparent' } = props;
  const view = useRef<WebView<object>>(null);
  const { life, isDown, takeDown, reload, bringBack } = useDocumentLife(html);

  useImperativeHandle(ref, () => ({
    inject: (script) => view.current?.injectJavaScript(`${script}\n;true`),
    reload,
  }));

  if (isDown) return null;
  return (
    <WebView<object>
      key={life}
      ref={view}
      testID={props.testID}
      // The library's own injection may come after the page's first scripts.
      source={{ html: withFirstScripts(html, props.scriptBeforeContent) }}
      originWhitelist={LOCAL_DOCUMENT_ORIGINS}
      onShouldStartLoadWithRequest={isLocalDocumentRequest}
      nativeConfig={{ props: OFFLINE }}
      injectedJavaScript={props.scriptAfterContent}
      onMessage={({ nativeEvent: { url, data } }) => {
        // Ours have no address; a foreign page must not get answers before it is replaced.
        if (!/^https?:/.test(url)) props.onMessage?.(data);
      }}
      onLoadEnd={({ nativeEvent }) => {
        // A jump to a place in the page counts as a load too.
        const [url = ''] = nativeEvent.url.split('#');
        if (isLocalDocumentRequest({ url })) props.onLoadEnd?.();
        else bringBack();
      }}
      onRenderProcessGone={() => {
        // A view without its process can only be thrown away.
        takeDown();
        props.onProcessGone?.();
      }}
      scrollEnabled={scrollEnabled}
      nestedScrollEnabled={scrollEnabled}
      showsVerticalScrollIndicator={scrollEnabled}
      overScrollMode="never"
      bounces={false}
      directionalLockEnabled
      automaticallyAdjustContentInsets={false}
      setBuiltInZoomControls={false}
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically={false}
      androidLayerType="hardware"
      style={[{ backgroundColor }, props.style]}
      containerStyle={{ backgroundColor }}
    />
  );
}
