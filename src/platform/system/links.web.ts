import type { Links } from './links.types';

export const links: Links = {
  async open(url) {
    if (!/^https?:/i.test(url)) {
      window.location.href = url;
      return true;
    }
    // Navigating this tab would lose whatever was typed.
    return openTab(url) !== null;
  },
  openLater(waiting) {
    // Elsewhere a press counts for seconds, and a link opened by it can lead straight into its app.
    const isSafari = navigator.vendor.startsWith('Apple');
    let tab = isSafari ? openTab('') : null;
    if (tab) showText(tab.document, waiting);
    return {
      async open(url) {
        if (!tab || tab.closed) return links.open(url);
        tab.location.replace(url);
        tab = null;
        return true;
      },
      drop: () => tab?.close(),
    };
  },
  async initial() {
    const { href, pathname } = window.location;
    // A page always has a URL; the root path is not a deep link.
    if (pathname === '/') return null;
    // A link may hold an invitation's token, and every embedded page can read the address as its referrer.
    window.history.replaceState(window.history.state, '', '/');
    return href;
  },
  // A new URL reloads the page, so no link arrives while running.
  onOpened: () => () => {},
};

function openTab(url: string): Window | null {
  const tab = window.open(url, '_blank');
  if (tab) tab.opener = null;
  return tab;
}

function showText({ body }: Document, text: string) {
  // Relative to the width, because a phone shows a page without a viewport of its own much smaller.
  Object.assign(body.style, { margin: '40vh 0', font: '5vw system-ui', textAlign: 'center' });
  body.textContent = text;
}
