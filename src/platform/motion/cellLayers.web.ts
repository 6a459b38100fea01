import { StyleSheet, type ViewStyle } from 'react-native';
import type { CellLayers } from './cellLayers.types';

// Without a compositor layer each, a browser repaints all the cells on every frame. The hint travels in a variable, so
// that switching it re-renders no cell. `inherit` won't do: with the hint on the parent too, Chromium repaints as before.
export const cellLayers: CellLayers = StyleSheet.create({
  moving: { '--cell-hint': 'transform, opacity' } as ViewStyle,
  cell: { willChange: 'var(--cell-hint, auto)' } as ViewStyle,
});
