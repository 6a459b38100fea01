import * as Linking from 'expo-linking';

/** Addresses handed to the system, and those that the system hands to the client. */
export const links = {
  /** False when nothing on the device opens the address. */
  open: (url: string): Promise<boolean> =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  initial: (): Promise<string | null> => Linking.getInitialURL().catch(() => null),
  onOpened(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
