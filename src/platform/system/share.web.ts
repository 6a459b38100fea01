/*
 * Tries the browser's share dialog, and copies the text where that is missing or fails.
 */
import { clipboard } from './clipboard';
import type { ShareText } from './share.types';

export const shareText: ShareText = async (text) => {
  try {
    await navigator.share({ text });
    return 'shared';
  } catch (error) {
    // The user closed the dialog; copying now would overwrite the clipboard unasked.
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    return (await clipboard.write(text)) ? 'copied' : 'copyFailed';
  }
};
