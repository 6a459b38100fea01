/*
 * Turns a rejected clipboard call into false or an empty text, so callers need no catch.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './clipboard.types';

export const clipboard: Clipboard = {
  write: (text) => setStringAsync(text).catch(() => false),
  read: () => getStringAsync().catch(() => ''),
};
