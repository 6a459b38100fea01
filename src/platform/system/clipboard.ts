import * as Clipboard from 'expo-clipboard';

export const clipboard = {
  /** False when the system refused. */
  write: (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false),
  /** Empty when there is no text or the system refused. */
  read: (): Promise<string> => Clipboard.getStringAsync().catch(() => ''),
};
