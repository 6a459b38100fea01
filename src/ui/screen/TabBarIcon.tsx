/*
 * Draws the tab glyphs as SVG, in the colour and state that the caller passes. A table gives each
 * tab its drawing, its width on screen and the box that its coordinates fill; the icon scales that
 * box and adds a margin around it. Where a solid glyph needs a hole or a gap, the shape is masked
 * out, not painted in a background colour.
 */
import { type ReactNode, useId } from 'react';
import { BARS, BUBBLE, FRONT_BUBBLE, REAR_BUBBLE, SHOULDERS } from '@/lib/pages/tabGlyphShapes';
import { Circle, G, Mask, Path, Rect, Svg } from '@/platform/display/svg';
import type { HomeTab } from './homeTabs';

type GlyphProps = { color: string; active: boolean };

/** Views clip at whole pixels: without this margin a glyph would lose its edge. */
const MARGIN = 1;

/** A tab's glyph: outlined, and solid while its tab is shown. */
export function TabBarIcon({ tab, ...look }: GlyphProps & { tab: HomeTab }) {
  const { Glyph, width, box } = GLYPHS[tab];
  // `map` turns the pair into a plain `number[]`, hence the cast.
  const [boxWidth, boxHeight] = box.map((side) => side + 2 * MARGIN) as [number, number];
  // Taken from the box without its margin, so the margin adds to the size and doesn't shrink the
  // glyph. For `reports`, 25.7 / 26 is about 0.99, and the 28 by 23 view box becomes about 27.7 by
  // 22.7 px.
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

/**
 * `width` is in px, `box` in the units of the glyph's own drawing. A box larger than 33 by 27
 * would also need a larger mask in `CutOut`.
 */
const GLYPHS = {
  reports: { Glyph: Bars, width: 25.7, box: [26, 21] },
  chat: { Glyph: TwoBubbles, width: 32.3, box: [33, 26.6] },
  agent: { Glyph: ThinkingBubble, width: 25.6, box: [26, 25] },
  pulse: { Glyph: Heartbeat, width: 26.4, box: [27, 21] },
  profile: { Glyph: Person, width: 23.4, box: [24, 24] },
} as const;

/**
 * Looks the same in both states, apart from the colour. The bars stand on y 17.4, so one of height
 * 10 starts at 7.4; the base line begins at 19.
 */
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

function TwoBubbles({ color, active }: GlyphProps) {
  const look = { stroke: color, strokeWidth: 2, fill: active ? color : 'none' };
  // The mask's stroke reaches 2.5 units out from the front bubble's path and the visible stroke 1,
  // which leaves a gap of 1.5 between the bubbles. The inside is cut out too, so the rear one
  // doesn't show through an outlined front one.
  return (
    <>
      <CutOut shape={<Path d={FRONT_BUBBLE} stroke="#000" strokeWidth={5} />}>
        <Path d={REAR_BUBBLE} {...look} />
      </CutOut>
      <Path d={FRONT_BUBBLE} {...look} />
    </>
  );
}

function ThinkingBubble({ color, active }: GlyphProps) {
  const bubble = { d: BUBBLE, stroke: color, strokeWidth: 2 };
  // Without a fill of their own, the dots take that of the group around them: black within a mask,
  // the tab's colour otherwise.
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
  // On the solid frame the line stops short of the edges; on the outlined one it runs into the
  // stroke at x 1 and 26.
  const [from, to] = active ? [4, 23] : [1, 26];
  // The relative steps add up to 11.3 across and 0 down, so the line is back at y 11.5 before its
  // last stretch. `fill` must be `none`, or the mask's black group fill would cut out the areas
  // under the curve.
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
  // A radius of 11 and half of the stroke reach 12, the radius of the solid circle, so the glyph
  // keeps its size when the state changes.
  return (
    <>
      <Circle cx={12} cy={12} r={11} stroke={color} strokeWidth={2} fill="none" />
      <G fill={color}>{person}</G>
    </>
  );
}

/** Masks the given shape out of the children, so that the tab bar shows through. */
function CutOut({ shape, children }: { shape: ReactNode; children: ReactNode }) {
  // Mask ids are looked up by name, so two icons with the same id could end up with each other's
  // cut-outs.
  const id = useId();
  // White keeps and black removes. What lies outside the mask's rectangle is hidden as well, so 33
  // by 27 has to cover the largest glyph box, 33 by 26.6.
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
