/*
 * Draws a sun partly covered by a cloud as a vector picture in a 48 by 48 space, scaled to the
 * size asked for. The ray path is computed once when the module loads.
 */
import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Stop, Svg } from '@/platform/display/svg';

/**
 * Must stay above the rays, which read it while the module loads.
 */
const SUN = { x: 18, y: 19.5 };

/**
 * In SVG y grows downwards, so 180 points left and 270 up. The directions from 0 to 90 are left
 * out, as the cloud lies there.
 */
const RAYS = [135, 180, 225, 270, 315]
  .map((degrees) => `M${fromSun(degrees, 12.5)}L${fromSun(degrees, 16)}`)
  .join('');

/**
 * Drawn at its own scale; the group's shift and factor of 1.45 fit it into the picture.
 */
const CLOUD =
  'M19.35 10.04C18.67 6.59 15.64 4 12 4 9.11 4 6.6 5.64 5.35 8.04 2.34 8.36 0 10.91 0 14' +
  'c0 3.31 2.69 6 6 6h13c2.76 0 5-2.24 5-5 0-2.64-2.05-4.78-4.65-4.96z';

export function WeatherGlyph({ size = 28 }: { size?: number }) {
  // A browser resolves gradient ids across the whole page, also into hidden screens.
  const id = useId().replace(/[^a-z0-9]/gi, '');
  // Order is depth here: the outlined white cloud covers the sun first and leaves a pale rim
  // around the blue one painted on top.
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none">
      <Defs>
        <LinearGradient id={`sun${id}`} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#FFD45C" />
          <Stop offset={1} stopColor="#FF9A1F" />
        </LinearGradient>
        <LinearGradient id={`cloud${id}`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#8EC3FF" />
          <Stop offset={1} stopColor="#4A8BEF" />
        </LinearGradient>
      </Defs>
      <Path d={RAYS} stroke="#FFB52E" strokeWidth={2.8} strokeLinecap="round" />
      <Circle cx={SUN.x} cy={SUN.y} r={8.5} fill={`url(#sun${id})`} />
      <G transform="translate(11 14.5) scale(1.45)">
        <Path d={CLOUD} fill="#FFFFFF" stroke="#FFFFFF" strokeWidth={2.2} strokeLinejoin="round" />
        <Path d={CLOUD} fill={`url(#cloud${id})`} />
      </G>
    </Svg>
  );
}

/**
 * For 180 degrees and radius 12.5 this gives "5.50 19.50", ready to follow a path command.
 */
function fromSun(degrees: number, radius: number): string {
  const angle = (degrees * Math.PI) / 180;
  const point = [SUN.x + radius * Math.cos(angle), SUN.y + radius * Math.sin(angle)];
  return point.map((value) => value.toFixed(2)).join(' ');
}
