import { useEffect } from 'react';
import { Platform } from 'react-native';
import { useIdleMount } from '../timing/idleMount';

/**
 * Preloads another feature's code when a browser is idle, so that a tap need not wait for the network. Android has
 * the code on the device, and doesn't evaluate it before it is opened.
 */
export function useIdleDownload(preload: () => void) {
  const [idle] = useIdleMount(Platform.OS === 'web');
  useEffect(() => {
    if (idle) preload();
  }, [idle, preload]);
}
