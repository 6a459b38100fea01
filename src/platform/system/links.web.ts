import type { Links } from './links.types';

export const links: Links = {
  async open(url) {
    if (!/^https?:/i.test(url)) {
      window.location.href = url;
      return true;
    }
    // In a tab of its own: in this one it would take the client's place, with all that was typed.
    const tab = window.open(url, '_blank');
    if (tab) tab.opener = null;
    return tab !== null;
  },
  async initial() {
    const { href, pathname } = window.location;
    // A browser always has an address; that of the page itself asks for nothing.
    return pathname === '/' ? null : href;
  },
  // Another address loads the page anew.
  onOpened: () => () => {},
};
