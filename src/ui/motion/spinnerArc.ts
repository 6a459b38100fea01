type Rgb = readonly [number, number, number];

/** The shimmer colours; the first is the spinner's head and the colour of shimmering text. */
export const SHIMMER_STOPS: readonly [Rgb, ...Rgb[]] = [
  [61, 85, 245],
  [104, 124, 248],
  [172, 186, 252],
  [104, 124, 248],
];

export function rgb(channels: Rgb): string {
  return `rgb(${channels.join(', ')})`;
}

const TAIL = 40;
const SOLID_FROM = 110;
const SEGMENTS = 20;
const SEGMENT_ANGLE = 16;
/** Covers the seam that two solid segments would show between them. */
const OVERLAP = 0.8;

const PALE: Rgb = [221, 228, 255];
const RAMP: readonly { angle: number; color: Rgb }[] = [
  { angle: SOLID_FROM, color: PALE },
  { angle: 230, color: [150, 168, 250] },
  { angle: 360, color: SHIMMER_STOPS[0] },
];

/** Colour and opacity of the arc at an angle up to 360, counted clockwise from three o'clock. */
export function arcColor(angle: number): { color: string; opacity: number } {
  const next = RAMP.findIndex((stop) => stop.angle >= angle);
  const to = RAMP[next];
  const from = RAMP[next - 1];
  if (!to || !from) {
    return { color: rgb(PALE), opacity: Math.max(0, (angle - TAIL) / (SOLID_FROM - TAIL)) };
  }
  const share = (angle - from.angle) / (to.angle - from.angle);
  const mix = (channel: 0 | 1 | 2) =>
    Math.round(from.color[channel] + (to.color[channel] - from.color[channel]) * share);
  return { color: rgb([mix(0), mix(1), mix(2)]), opacity: 1 };
}

export type ArcSegment = { path: string; color: string; opacity: number };

/** The arc as single-colour segments of the given stroke width. */
export function arcSegments(size: number, thickness: number): ArcSegment[] {
  const radius = (size - thickness) / 2;
  const point = (angle: number) => {
    const radians = (angle * Math.PI) / 180;
    return `${size / 2 + radius * Math.cos(radians)} ${size / 2 + radius * Math.sin(radians)}`;
  };
  return Array.from({ length: SEGMENTS }, (_, index) => {
    const start = TAIL + SEGMENT_ANGLE * index;
    const end = start + SEGMENT_ANGLE;
    const look = arcColor((start + end) / 2);
    const drawnTo = look.opacity === 1 && end < 360 ? end + OVERLAP : end;
    return { path: `M${point(start)}A${radius} ${radius} 0 0 1 ${point(drawnTo)}`, ...look };
  });
}
