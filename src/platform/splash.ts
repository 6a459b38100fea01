/*
 * Starts splash screen calls without waiting, and swallows their rejections.
 */
import * as SplashScreen from 'expo-splash-screen';

export const splash = {
  keep: () => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide: () => void SplashScreen.hideAsync().catch(() => {}),
};
