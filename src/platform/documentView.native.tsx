import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { isLocalDocumentRequest } from '../lib/localDocument';
import type { DocumentViewProps } from './documentView.types';

// The library hands any address outside its origin list to another app, data and all. So it lets every
// address through to the request callback, which alone decides.
type Page = WebView<object>;

const EVERY_ORIGIN = ['*'];

export function DocumentView(props: DocumentViewProps) {
  const { html, ref, scrollEnabled = false, backgroundColor = 'transparent' } = props;
  const view = useRef<Page>(null);
  const [generation, setGeneration] = useState(0);

  useImperativeHandle(ref, () => ({
    inject: (script) => view.current?.injectJavaScript(`${script}\n;true`),
    reload: () => setGeneration((count) => count + 1),
  }));

  return (
    <WebView<object>
      key={generation}
      ref={view}
      testID={props.testID}
      source={{ html }}
      originWhitelist={EVERY_ORIGIN}
      onShouldStartLoadWithRequest={isLocalDocumentRequest}
      injectedJavaScriptBeforeContentLoaded={props.scriptBeforeContent}
      injectedJavaScript={props.scriptAfterContent}
      onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
      onLoadEnd={({ nativeEvent }) => {
        // A load that slipped past the callback must not stay on screen.
        if (isLocalDocumentRequest(nativeEvent)) props.onLoadEnd?.();
        else setGeneration((count) => count + 1);
      }}
      onRenderProcessGone={() => {
        props.onProcessGone?.();
        setGeneration((count) => count + 1);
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
      renderLoading={props.renderLoading}
      style={[{ backgroundColor }, props.style]}
      containerStyle={{ backgroundColor }}
    />
  );
}
