import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

/** A square cut out of a sprite sheet. */
export type SheetCropProps = {
  source: ImageSourcePropType | undefined;
  size: number;
  /** The whole sheet's box, relative to the square. */
  frame: { width: number; height: number; left: number; top: number };
  /** Changes when the sheet has to be decoded at another size. */
  decodeKey: string;
  /** Transparent, but still loaded. */
  hidden?: boolean;
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
};
