import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import {
  isLocalDocument,
  isLocalDocumentRequest,
  LOCAL_DOCUMENT_ORIGINS,
} from '../../lib/pages/localDocument';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';

// Blocks the network even for a load that slips through: the library allows a load when the JS thread is too busy to
// answer in time. Its `cacheEnabled` prop would reset this mode.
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
        // Our documents have no URL; a foreign page must get no replies before it is replaced.
        if (!/^https?:/.test(url)) props.onMessage?.(data);
      }}
      onLoadEnd={({ nativeEvent }) => {
        // An anchor jump counts as a load too.
        const [url = ''] = nativeEvent.url.split('#');
        if (isLocalDocument(url)) props.onLoadEnd?.();
        else bringBack();
      }}
      onError={props.onLoadError}
      onRenderProcessGone={() => {
        // A web view whose render process is gone can only be unmounted.
        takeDown();
        props.onProcessGone?.();
      }}
      scrollEnabled={scrollEnabled}
      nestedScrollEnabled={scrollEnabled}
      showsVerticalScrollIndicator={scrollEnabled}
      mediaPlaybackRequiresUserAction={!props.autoplay}
      overScrollMode="never"
      bounces={false}
      directionalLockEnabled
      automaticallyAdjustContentInsets={false}
      // The system's font scale would enlarge a page's text but not the boxes and charts laid out around it.
      textZoom={100}
      setBuiltInZoomControls={false}
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically={false}
      androidLayerType="hardware"
      style={[{ backgroundColor }, props.style]}
      containerStyle={{ backgroundColor }}
    />
  );
}
