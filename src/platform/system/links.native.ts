import * as Linking from 'expo-linking';
import type { Links } from './links.types';

export const links: Links = {
  open: (url) =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  initial: () => Linking.getInitialURL().catch(() => null),
  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
