/** A soft round light that drifts to a far end and back. */
export type Blob = {
  id: 'a' | 'b' | 'c';
  color: string;
  size: number;
  top: number;
  /** Its place along the left edge, or along the right one. */
  left?: number;
  right?: number;
  opacity: number;
  /** Its offset and scale at the far end. */
  dx: number;
  dy: number;
  scale: number;
  /** The duration of one direction. */
  duration: number;
};

const BLUE = '#3552FF';
const VIOLET = '#8A4DFF';
const CYAN = '#16B4E6';

// All durations differ, so that the pattern doesn't repeat.
export const PHONE_BLOBS: readonly Blob[] = [
  {
    id: 'a',
    color: BLUE,
    size: 440,
    top: -70,
    left: -140,
    opacity: 0.95,
    dx: 110,
    dy: 80,
    scale: 1.25,
    duration: 7500,
  },
  {
    id: 'b',
    color: VIOLET,
    size: 400,
    top: 90,
    right: -170,
    opacity: 0.8,
    dx: -120,
    dy: 70,
    scale: 0.85,
    duration: 9500,
  },
  {
    id: 'c',
    color: CYAN,
    size: 360,
    top: 290,
    left: 20,
    opacity: 0.5,
    dx: 90,
    dy: -90,
    scale: 1.25,
    duration: 8500,
  },
];

export function wideBlobs(width: number, height: number): readonly Blob[] {
  const side = Math.max(width, height);
  return [
    {
      id: 'a',
      color: BLUE,
      size: 0.85 * side,
      top: -0.3 * height,
      left: -0.12 * width,
      opacity: 0.95,
      dx: 0.08 * side,
      dy: 0.06 * side,
      scale: 1.2,
      duration: 11_000,
    },
    {
      id: 'b',
      color: VIOLET,
      size: 0.75 * side,
      top: -0.06 * height,
      right: -0.14 * width,
      opacity: 0.8,
      dx: -0.09 * side,
      dy: 0.05 * side,
      scale: 0.88,
      duration: 13_000,
    },
    {
      id: 'c',
      color: CYAN,
      size: 0.65 * side,
      top: 0.4 * height,
      left: 0.2 * width,
      opacity: 0.5,
      dx: 0.07 * side,
      dy: -0.07 * side,
      scale: 1.2,
      duration: 12_000,
    },
  ];
}
