import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './splash.types';

export const splash: Splash = {
  keep: () => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide: () => void SplashScreen.hideAsync().catch(() => {}),
};
