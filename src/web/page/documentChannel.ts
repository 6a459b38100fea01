import './focusGuard';
import './ownScroll';
import { whenPainted } from './whenPainted';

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

// Key events don't leave a frame, so after a click into the page Escape would close nothing.
window.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape') return;
  // The page's own listeners come after this one, and may use the key.
  setTimeout(() => event.defaultPrevented || host.postMessage({ pelmoraEscape: true }, '*'));
});

// A link that leads out of the page would be blocked and cost it a reload.
function onLink(event: MouseEvent) {
  const [target] = event.composedPath();
  const link =
    target instanceof Element && target.closest(':any-link:not([href^="javascript:" i])');
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  const address = link.getAttribute('href');
  // Buttons are often written as "#", and Safari loads the page anew when it goes there. Only what a page shows by
  // `:target` needs that, to close.
  if (address === '#' && !document.querySelector(':target')) return window.scrollTo(0, 0);
  // Adds nothing to the history, where the client's own way back would meet it.
  // In a frame made from a text, it would lead to the client's own address.
  if (address?.startsWith('#')) window.location.replace(new URL(address, window.location.href));
}
window.addEventListener('click', onLink);
// The middle button would open a new tab.
window.addEventListener('auxclick', onLink);

whenPainted(() => host.postMessage({ pelmoraPainted: true }, '*'));
