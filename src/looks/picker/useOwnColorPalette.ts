/*
 * Holds what the swatch, the veil and the panel share: whether the panel is open, its fade value
 * and the last own colour. Colours leave through `onColor`.
 */
import { useEffect, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useStableCallback } from '@/lib/async/stableCallback';
import { isHexColor } from '../color/hls';

/** The state of the own-colour panel. It remembers the last own colour, and opening the panel applies it again. */
export function useOwnColorPalette(color: string, onColor: (color: string) => void) {
  const [own, setOwn] = useState<string | null>(isHexColor(color) ? color : null);
  const [open, setOpen] = useState(false);
  // Set by the first toggle and not reset, so the panel can fade out after `open` turns false.
  const [mounted, setMounted] = useState(false);
  const shown = useSharedValue(0);

  useEffect(() => shown.set(withTiming(open ? 1 : 0, { duration: 180 })), [open, shown]);

  const close = useStableCallback(() => setOpen(false));
  const pick = useStableCallback((picked: string) => {
    setOwn(picked);
    onColor(picked);
  });
  const toggle = useStableCallback(() => {
    // Runs only on opening, and only once an own colour exists.
    if (!open && own) onColor(own);
    setOpen(!open);
    setMounted(true);
  });

  return { own, open, mounted, shown, close, pick, toggle };
}
