import { PixelRatio } from 'react-native';

// Read once, so that worklets can capture it.
const RATIO = PixelRatio.get();

export function snapToPixel(length: number): number {
  'worklet';
  return Math.round(length * RATIO) / RATIO;
}

/** For a box whose centre has to lie on the pixel grid as well as its edges. */
export function snapToEvenPixels(length: number): number {
  return (Math.round((length * RATIO) / 2) * 2) / RATIO;
}
