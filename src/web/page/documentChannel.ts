/**
 * Gives a page that a browser shows in a frame the channel that it knows from the phone, and takes scripts in
 * as inline elements: the page's policy forbids every other way to run a text.
 */

const host = window.parent;

window.ReactNativeWebView = { postMessage: (text) => host.postMessage(String(text), '*') };

window.addEventListener('message', (event) => {
  const { source, data } = event;
  if (source !== host || typeof data?.pelmoraScript !== 'string') return;
  event.stopImmediatePropagation();
  const script = document.createElement('script');
  script.textContent = data.pelmoraScript;
  document.documentElement.appendChild(script).remove();
});
