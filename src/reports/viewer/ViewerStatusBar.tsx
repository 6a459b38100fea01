import { StatusBar } from 'react-native';
import { useSheetBaseStatusBar } from '@/ui/sheet/stack/baseStatusBar';

/** The status bar over a viewer; a sheet that closes over it returns to the same style. */
export function ViewerStatusBar({ ink = 'light' }: { ink?: 'light' | 'dark' }) {
  useSheetBaseStatusBar(ink);
  return <StatusBar barStyle={`${ink}-content`} />;
}
