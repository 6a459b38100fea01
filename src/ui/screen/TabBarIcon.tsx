import { type ReactNode, useId } from 'react';
import Svg, { Circle, G, Mask, Path, Rect } from 'react-native-svg';
import type { HomeTab } from './homeTabs';

type GlyphProps = { color: string; active: boolean };

/** A tab's glyph: outlined, and solid while its tab is shown. */
export function TabBarIcon({ tab, ...look }: GlyphProps & { tab: HomeTab }) {
  const { Glyph, width, height, box } = GLYPHS[tab];
  return (
    <Svg width={width} height={height} strokeLinejoin="round" viewBox={`0 0 ${box}`}>
      <Glyph {...look} />
    </Svg>
  );
}

const GLYPHS = {
  reports: { Glyph: Bars, width: 25.7, height: 20.7, box: '26 21' },
  chat: { Glyph: TwoBubbles, width: 32.3, height: 26, box: '33 26.6' },
  agent: { Glyph: ThinkingBubble, width: 25.6, height: 24.4, box: '26 25' },
  pulse: { Glyph: Heartbeat, width: 26.4, height: 20.6, box: '27 21' },
  profile: { Glyph: Person, width: 23.4, height: 23.4, box: '24 24' },
};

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
  'M8 1h8a7 7 0 0 1 7 7v2.5a7 7 0 0 1-7 7h-6L4.5 21v-4.6A7 7 0 0 1 1 10.5V8a7 7 0 0 1 7-7Z';
const FRONT_BUBBLE =
  'M18.5 9h7a6.5 6.5 0 0 1 6.5 6.5v1.5a6.5 6.5 0 0 1-3.2 5.6v3L24.2 23.5h-5.7a6.5 6.5 0 0 1 0-14.5Z';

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
  'M8 1h10a7 7 0 0 1 7 7v4.4a7 7 0 0 1-7 7h-6.5L6 23.8v-4.7a7 7 0 0 1-5-6.7V8a7 7 0 0 1 7-7Z';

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

const BEAT = 'M1 11.5h6l2.2-5 4.3 9 3.2-7 1.6 3H26';

function Heartbeat({ color, active }: GlyphProps) {
  const frame = { x: 1, y: 1, width: 25, height: 19, rx: 3.6, stroke: color, strokeWidth: 2 };
  const beat = { d: BEAT, fill: 'none', strokeWidth: 1.8 };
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

const SHOULDERS = 'M5.1 19.2C6.3 16.4 8.9 15 12 15s5.7 1.4 6.9 4.2a10 10 0 0 1-13.8 0Z';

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

/** Draws the children with a hole of the given shape, through which the tab bar shows. */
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
