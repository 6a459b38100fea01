import * as Linking from 'expo-linking';
import { AppState } from 'react-native';
import type { Links } from './links.types';

export const links: Links = {
  open: (url) =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  openLater: () => ({ open: links.open, drop() {} }),
  initial: async () => takeLink(),
  onOpened(listener) {
    // Every link brings the app to the front. The `url` event is missing when a link opens a new window beside
    // running JavaScript, as after leaving by the back key.
    const subscription = AppState.addEventListener('change', (state) => {
      const url = state === 'active' ? takeLink() : null;
      if (url) listener(url);
    });
    return () => subscription.remove();
  },
};

/** Taken only once: JavaScript may start anew under the same window, and would follow the link again. */
function takeLink(): string | null {
  const url = Linking.getLinkingURL();
  Linking.clearInitialURL();
  return url;
}
