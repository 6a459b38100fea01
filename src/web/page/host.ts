declare global {
  interface Window {
    /** The message channel of the web view that shows this page. */
    ReactNativeWebView?: { postMessage: (text: string) => void };
  }
}

/** Whether the page has a host: the app, or a parent frame. */
export function hasHost(): boolean {
  return Boolean(window.ReactNativeWebView) || window.parent !== window;
}

export function postToHost(
  message: ({ type: string } | { t: string }) & Record<string, unknown>,
): void {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (window.parent !== window) window.parent.postMessage(text, '*');
}
