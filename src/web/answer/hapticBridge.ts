/*
 * Inside a React Native WebView, sends the kit's haptics to the app as JSON; `window.kit` must be
 * set before.
 */
import { hapticMessage } from './kit';

const channel = window.ReactNativeWebView;

if (channel && window.kit) {
  window.kit.haptic = (kind) => channel.postMessage(JSON.stringify(hapticMessage(kind)));
}
