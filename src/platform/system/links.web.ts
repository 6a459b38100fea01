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
    return pathname === '/' ? null : href;
  },
  // A new URL reloads the page, so no link arrives while running.
  onOpened: () => () => {},
};
