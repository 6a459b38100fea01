import { StyleSheet, type ViewStyle } from 'react-native';
import type { CellLayers } from './cellLayers.types';

// Without a compositor layer each, a browser repaints all the cells on every frame. They inherit the hint, so that
// switching it re-renders none of them.
export const cellLayers: CellLayers = StyleSheet.create({
  moving: { willChange: 'transform, opacity' } as ViewStyle,
  cell: { willChange: 'inherit' } as ViewStyle,
});
