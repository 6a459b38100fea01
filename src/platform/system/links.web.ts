import type { Links } from './links.types';

export const links: Links = {
  async open(url) {
    if (!/^https?:/i.test(url)) {
      window.location.href = url;
      return true;
    }
    // In a new tab: navigating this one would lose whatever was typed.
    const tab = window.open(url, '_blank');
    if (tab) tab.opener = null;
    return tab !== null;
  },
  async initial() {
    const { href, pathname } = window.location;
    // A page always has a URL; the root path is not a deep link.
    if (pathname === '/') return null;
    // A link may hold an invitation's token, and every embedded page can read the address as its base URL.
    window.history.replaceState(null, '', '/');
    return href;
  },
  // A new URL reloads the page, so no link arrives while running.
  onOpened: () => () => {},
};
