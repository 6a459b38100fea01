import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { useSheetBaseStatusBar } from '@/ui/sheet/stack/baseStatusBar';
import { colors } from '@/ui/tokens/colors';

export function detailSurfaceColor(dark: boolean): string {
  return dark ? colors.widgetDark : colors.card;
}

/** Light status bar icons while a dark widget fills the screen, dark ones afterwards. */
export function useDetailStatusBar(dark: boolean) {
  useSheetBaseStatusBar(dark ? 'light' : 'dark');
  useEffect(() => {
    StatusBar.setBarStyle(dark ? 'light-content' : 'dark-content', true);
    return () => StatusBar.setBarStyle('dark-content', true);
  }, [dark]);
}
