import { type ReactNode, useId } from 'react';
import { Circle, G, Mask, Path, Rect, Svg } from '../../platform/display/svg';
import type { HomeTab } from './homeTabs';

type GlyphProps = { color: string; active: boolean };

/** Views clip at whole pixels: without this margin a glyph would lose its edge. */
const MARGIN = 1;

/** A tab's glyph: outlined, and solid while its tab is shown. */
export function TabBarIcon({ tab, ...look }: GlyphProps & { tab: HomeTab }) {
  const { Glyph, width, box } = GLYPHS[tab];
  const [boxWidth, boxHeight] = box.map((side) => side + 2 * MARGIN) as [number, number];
  const scale = width / box[0];
  return (
    <Svg
      width={boxWidth * scale}
      height={boxHeight * scale}
      viewBox={`${-MARGIN} ${-MARGIN} ${boxWidth} ${boxHeight}`}
      strokeLinejoin="round"
    >
      <Glyph {...look} />
    </Svg>
  );
}

const GLYPHS = {
  reports: { Glyph: Bars, width: 25.7, box: [26, 21] },
  chat: { Glyph: TwoBubbles, width: 32.3, box: [33, 26.6] },
  agent: { Glyph: ThinkingBubble, width: 25.6, box: [26, 25] },
  pulse: { Glyph: Heartbeat, width: 26.4, box: [27, 21] },
  profile: { Glyph: Person, width: 23.4, box: [24, 24] },
} as const;

const BARS = [10.8, 17.4, 15.4, 9.2].map((height, index) => ({ x: 1 + index * 6.4, height }));

function Bars({ color }: GlyphProps) {
  return (
    <G fill={color}>
      {BARS.map(({ x, height }) => (
        <Rect key={x} x={x} y={17.4 - height} width={4.8} height={height} rx={1.2} />
      ))}
      <Rect y={19} width={26} height={2} rx={1} />
    </G>
  );
}

const REAR_BUBBLE =
  'M6.5 1H16a5.5 5.5 0 0 1 5.5 5.5v3.6a5.5 5.5 0 0 1-5.5 5.5H9.8L6.2 19.8v-2.4q0-1.7-1.5-2.1A5.5 5.5 0 0 1 1 10.1V6.5A5.5 5.5 0 0 1 6.5 1Z';
const FRONT_BUBBLE =
  'M18.5 9h8a5.5 5.5 0 0 1 5.5 5.5v2a5.5 5.5 0 0 1-3.7 5.2q-1.5.4-1.5 2.1v1.8L22.4 22h-3.9a5.5 5.5 0 0 1-5.5-5.5v-2A5.5 5.5 0 0 1 18.5 9Z';

function TwoBubbles({ color, active }: GlyphProps) {
  const look = { stroke: color, strokeWidth: 2, fill: active ? color : 'none' };
  return (
    <>
      <CutOut shape={<Path d={FRONT_BUBBLE} stroke="#000" strokeWidth={5} />}>
        <Path d={REAR_BUBBLE} {...look} />
      </CutOut>
      <Path d={FRONT_BUBBLE} {...look} />
    </>
  );
}

const BUBBLE =
  'M7.5 1h11A6.5 6.5 0 0 1 25 7.5v5.4a6.5 6.5 0 0 1-6.5 6.5H12l-4.6 4.2v-2.4q0-1.7-1.7-2.1A6.5 6.5 0 0 1 1 12.9V7.5A6.5 6.5 0 0 1 7.5 1Z';

function ThinkingBubble({ color, active }: GlyphProps) {
  const bubble = { d: BUBBLE, stroke: color, strokeWidth: 2 };
  const dots = (radius: number) =>
    [7.8, 13, 18.2].map((x) => <Circle key={x} cx={x} cy={10.2} r={radius} />);
  if (active) {
    return (
      <CutOut shape={dots(1.7)}>
        <Path {...bubble} fill={color} />
      </CutOut>
    );
  }
  return (
    <>
      <Path {...bubble} fill="none" />
      <G fill={color}>{dots(1.6)}</G>
    </>
  );
}

function Heartbeat({ color, active }: GlyphProps) {
  const frame = { x: 1, y: 1, width: 25, height: 19, rx: 3.6, stroke: color, strokeWidth: 2 };
  const [from, to] = active ? [4, 23] : [1, 26];
  const beat = {
    d: `M${from} 11.5H7l2.2-5 4.3 9 3.2-7 1.6 3H${to}`,
    fill: 'none',
    strokeWidth: 1.8,
    strokeLinecap: 'round',
  } as const;
  if (active) {
    return (
      <CutOut shape={<Path {...beat} stroke="#000" />}>
        <Rect {...frame} fill={color} />
      </CutOut>
    );
  }
  return (
    <>
      <Rect {...frame} fill="none" />
      <Path {...beat} stroke={color} />
    </>
  );
}

const SHOULDERS = 'M4.95 19.37C6.2 16.5 8.9 15 12 15s5.8 1.5 7.05 4.37a10.2 10.2 0 0 1-14.1 0Z';

function Person({ color, active }: GlyphProps) {
  const person = (
    <>
      <Circle cx={12} cy={9} r={4.2} />
      <Path d={SHOULDERS} />
    </>
  );
  if (active) {
    return (
      <CutOut shape={person}>
        <Circle cx={12} cy={12} r={12} fill={color} />
      </CutOut>
    );
  }
  return (
    <>
      <Circle cx={12} cy={12} r={11} stroke={color} strokeWidth={2} fill="none" />
      <G fill={color}>{person}</G>
    </>
  );
}

/** Masks the given shape out of the children, so that the tab bar shows through. */
function CutOut({ shape, children }: { shape: ReactNode; children: ReactNode }) {
  const id = useId();
  return (
    <>
      <Mask id={id} maskUnits="userSpaceOnUse" x={0} y={0} width={33} height={27}>
        <Rect width={33} height={27} fill="#fff" />
        <G fill="#000">{shape}</G>
      </Mask>
      <G mask={`url(#${id})`}>{children}</G>
    </>
  );
}
