import { useEffect, useState } from 'react';
import { onKeyboardChange } from '@/platform/input/softKeyboard';

/** Whether the on-screen keyboard has come up since the component mounted, and is still there. */
export function useKeyboardShown(): boolean {
  const [shown, setShown] = useState(false);
  useEffect(() => onKeyboardChange(({ height }) => setShown(height > 0)), []);
  return shown;
}
