import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import {
  isLocalDocument,
  isLocalDocumentRequest,
  LOCAL_DOCUMENT_ORIGINS,
} from '@/lib/pages/localDocument';
import { PAGE_PAINTED } from '@/lib/pages/pagePainted';
import { PAINT_REPORT_SCRIPT } from '@/web/bundled/paintReport';
import { ALMOST_NONE, useDocumentFrames, type DocumentFrame } from './documentFrames';
import { useDocumentLife } from './documentLife';
import { withFirstScripts } from './documentText';
import type { DocumentViewProps } from './documentView.types';

// Blocks the network for what neither a page's policy nor `isLocalDocumentRequest` judges, such as a download. The
// library's `cacheEnabled` prop would reset this mode.
const OFFLINE = { cacheMode: 'LOAD_CACHE_ONLY', cacheEnabled: undefined };

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scrollEnabled = false, backgroundColor = 'transparent' } = props;
  const view = useRef<WebView<object>>(null);
  const { life, isDown, takeDown, reload, bringBack, acceptMessage } = useDocumentLife(
    html,
    props.onRemoved,
  );
  // The library's own injection may come after the page's first scripts.
  const newPage = withFirstScripts(html, PAINT_REPORT_SCRIPT, props.scriptBeforeContent);
  const { frames, newestId, onPainted } = useDocumentFrames(life, newPage);

  useImperativeHandle(ref, () => ({
    inject: (script) => view.current?.injectJavaScript(`${script}\n;true`),
    reload,
  }));

  if (isDown) return null;
  const renderFrame = ({ id, page, isShown }: DocumentFrame) => (
    <WebView<object>
      key={id}
      ref={id === newestId ? view : undefined}
      testID={props.testID}
      source={{ html: page }}
      originWhitelist={LOCAL_DOCUMENT_ORIGINS}
      onShouldStartLoadWithRequest={isLocalDocumentRequest}
      nativeConfig={{ props: OFFLINE }}
      injectedJavaScript={props.scriptAfterContent}
      onMessage={({ nativeEvent: { url, data } }) => {
        if (!acceptMessage()) return;
        // Our documents have no URL; a foreign page must get no replies before it is replaced.
        if (id !== newestId || /^https?:/.test(url)) return;
        if (data === PAGE_PAINTED) onPainted();
        else props.onMessage?.(data);
      }}
      onLoadEnd={({ nativeEvent }) => {
        if (id !== newestId) return;
        // An anchor jump counts as a load too.
        const [url = ''] = nativeEvent.url.split('#');
        if (isLocalDocument(url)) props.onLoadEnd?.();
        else bringBack();
      }}
      onError={props.onLoadError}
      onRenderProcessGone={() => {
        // A web view whose render process is gone can only be unmounted. All of them share one.
        takeDown();
        if (id === newestId) props.onProcessGone?.();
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
      style={{ backgroundColor }}
      containerStyle={[
        StyleSheet.absoluteFill,
        { backgroundColor, opacity: isShown ? 1 : ALMOST_NONE },
      ]}
    />
  );
  return <View style={[styles.fill, props.style]}>{frames.map(renderFrame)}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
