import { getStringAsync } from 'expo-clipboard';
import type { Clipboard } from './clipboard.types';

export const clipboard: Clipboard = {
  async write(text) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyFromField(text);
    }
  },
  read: () => getStringAsync().catch(() => ''),
};

/**
 * For the browsers inside chat apps, which refuse the above. expo-clipboard does the same, but copies nothing while a
 * dialog is open, as all outside it is inert, and reports success whatever happened.
 */
function copyFromField(text: string): boolean {
  const focused = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  // Or the on-screen keyboard would open.
  field.readOnly = true;
  field.style.cssText = 'position:fixed;top:0;opacity:0';
  const dialog = [...document.querySelectorAll('dialog[open]')].at(-1);
  (dialog ?? document.body).append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  return copied;
}
