import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { assetUri } from '../files/assetUri';
import type { SheetCropProps } from './sheetCrop.types';

/** One element with a background. A clipped `Image` is four, and re-renders while it loads: too slow to mount in mid-drag. */
export function SheetCrop({ source, size, frame, hidden, onLoad, style }: SheetCropProps) {
  const uri = source === undefined ? undefined : assetUri(source);
  const awaited = onLoad && uri;
  const loaded = useEffectEvent(() => onLoad?.());

  useEffect(() => {
    if (!awaited) return undefined;
    const image = new Image();
    const listener = new AbortController();
    image.addEventListener('load', () => loaded(), { signal: listener.signal });
    image.src = awaited;
    return () => listener.abort();
  }, [awaited]);

  const crop = {
    width: size,
    height: size,
    backgroundImage: uri && `url("${uri}")`,
    backgroundSize: `${frame.width}px ${frame.height}px`,
    backgroundPosition: `${frame.left}px ${frame.top}px`,
  } as ViewStyle;
  return <View style={[styles.crop, crop, style, hidden && styles.hidden]} />;
}

const styles = StyleSheet.create({ crop: { pointerEvents: 'none' }, hidden: { opacity: 0 } });
