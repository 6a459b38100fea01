import * as Linking from 'expo-linking';
import { Platform } from 'react-native';

/** Addresses handed to the system, and those that the system hands to the client. */
export const links = {
  /** False when nothing on the device opens the address. */
  open: (url: string): Promise<boolean> =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  /** The link that started the client; null when it was simply opened. */
  async initial(): Promise<string | null> {
    const url = await Linking.getInitialURL().catch(() => null);
    // A browser always has an address; that of the page itself asks for nothing.
    return Platform.OS === 'web' && url && new URL(url).pathname === '/' ? null : url;
  },
  onOpened(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
