import { Platform } from 'react-native';
import { getTabBarDrop, TAB_BAR_RESERVED } from '../screen/tabBarGeometry';
import type { ToastPlacement } from './toast';

const OFFSETS: Record<ToastPlacement, number> = {
  bar: 170,
  tabbar: TAB_BAR_RESERVED + 12,
  edge: 24,
};
const GAP = 16;

/** What takes up the bottom of the window, in px. */
type Taken = { inset: number; footer: number; keyboard: number };

/** From the bottom of the window to the lower edge of a toast. */
export function toastBottom(placement: ToastPlacement, { inset, footer, keyboard }: Taken): number {
  // The keyboard covers the bars; a sheet's footer sits above it.
  if (keyboard > 0) return inset + keyboard + footer + GAP;
  if (placement === 'edge' && footer > 0) return footer + GAP;
  const drop = placement === 'tabbar' ? getTabBarDrop(Platform.OS, inset) : 0;
  return OFFSETS[placement] + inset - drop;
}
