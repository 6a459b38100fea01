import type { ViewStyle } from 'react-native';

/** Styles for many small views that all move on every frame. */
export type CellLayers = {
  /** For their parent, only while they move: a layer is scaled as a bitmap, so it looks soft at rest. */
  moving?: ViewStyle;
  /** For each of the views. */
  cell?: ViewStyle;
};
