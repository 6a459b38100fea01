/*
 * Draws a line glyph by name, or any path, scaled from a 24 × 24 grid to the wanted size. Stroke
 * widths are in grid units and scale along: 1.7 at size 48 is drawn 3.4 wide.
 */
import { Path, Svg } from '@/platform/display/svg';
import { GLYPH_PATHS, type AgentGlyphName } from './glyphPaths';

type Props = { color: string; size: number };

export function AgentGlyph({ name, ...props }: Props & { name: AgentGlyphName }) {
  return <Glyph {...props} path={GLYPH_PATHS[name]} strokeWidth={name === 'pause' ? 2.2 : 1.7} />;
}

/** Stroked, or filled when it has no stroke width. */
export function Glyph({
  path,
  strokeWidth,
  color,
  size,
}: Props & { path: string; strokeWidth?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path
        d={path}
        fill={strokeWidth ? 'none' : color}
        stroke={strokeWidth ? color : 'none'}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
