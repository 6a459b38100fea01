/*
 * Draws a small placeholder picture from shapes, with no image to load. TemplateThumb sets the
 * box, the scale and one of two palettes, and Glyph picks the drawing by kind. The coordinates are
 * fixed to each drawing's own canvas, so a change to one size usually needs the others adjusted.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Rect, Svg } from '@/platform/display/svg';
import { SparklesIcon } from '@/ui/icons/icons';
import { colors, withAlpha } from '@/ui/tokens/colors';

/**
 * The unscaled size of the box. Drawings have to fit inside it, as the box clips what sticks out.
 */
export const THUMB_SIZE = { width: 64, height: 50, borderRadius: 13 } as const;

const PALE = '#C7D1FF';

/**
 * Both palettes need the same keys, since Glyph reads them without knowing which one it got.
 * `arcs` holds one colour for each entry of ARCS, matched by index.
 */
const LIGHT = {
  accent: colors.brand,
  quiet: '#D9DEEF',
  value: colors.textSecondary,
  bar: '#D5DBF7',
  line: '#D9DEEF',
  arcs: ['#3D56F0', '#1F9EA8', '#8A63E8'],
};

/**
 * Several tones are one pale colour at different opacities, so they blend with the dark background
 * behind them.
 */
const DARK = {
  accent: colors.widgetGlow,
  quiet: withAlpha(PALE, 0.3),
  value: PALE,
  bar: withAlpha(PALE, 0.28),
  line: withAlpha(PALE, 0.35),
  arcs: ['#5F74E8', '#1F9EA8', withAlpha(PALE, 0.35)],
};

/**
 * The circumference of the donut's circle, about 65.97. The 10.5 must equal the radius used in the
 * donut case, or the arcs no longer meet.
 */
const RING = 2 * Math.PI * 10.5;
/**
 * Fractions of the ring. Each `from` is the sum of the shares before it (0.45 + 0.3 = 0.75), and
 * the shares add up to 1, which closes the ring.
 */
const ARCS = [
  { from: 0, share: 0.45 },
  { from: 0.45, share: 0.3 },
  { from: 0.75, share: 0.25 },
];

type Props = { kind?: string; dark?: boolean; scale?: number };

/** A glyph that stands for a widget without a picture. */
export function TemplateThumb({ kind, dark = false, scale = 1 }: Props) {
  // The transform enlarges only what is drawn. In the layout the box stays 64 by 50, so a caller
  // that scales it up has to leave room around it.
  return (
    <View style={[styles.box, dark ? styles.dark : styles.light, { transform: [{ scale }] }]}>
      <Glyph kind={kind} ink={dark ? DARK : LIGHT} />
    </View>
  );
}

function Glyph({ kind, ink }: { kind?: string; ink: typeof LIGHT | typeof DARK }) {
  switch (kind) {
    case 'kpi':
      // Four cells in two columns and two rows, each a short label bar over a wider value bar.
      // Only the first value has the brand colour.
      return (
        <Svg width={40} height={25}>
          {[0, 1, 2, 3].flatMap((cell) => {
            // Cell 3 gets x = (3 % 2) * 24 = 24 and y = 15.5. Its value bar then ends at 24 + 16 =
            // 40 and 15.5 + 5.5 + 4 = 25, exactly the canvas size.
            const x = (cell % 2) * 24;
            const y = cell < 2 ? 0 : 15.5;
            return [
              <Rect
                key={`label${cell}`}
                x={x}
                y={y}
                width={10}
                height={2.5}
                rx={1.25}
                fill={ink.quiet}
              />,
              <Rect
                key={cell}
                x={x}
                y={y + 5.5}
                width={16}
                height={4}
                rx={2}
                fill={cell === 0 ? colors.brand : ink.value}
              />,
            ];
          })}
        </Svg>
      );
    case 'bars':
      // The y axis points down, so a bar starts at what its share leaves free: 0.35 gives a height
      // of 9.1 from y 16.9. The bars of 0.85 and 1 get the accent colour.
      return (
        <Svg width={45} height={26}>
          {[0.45, 0.7, 0.35, 0.85, 1, 0.55].map((share, index) => (
            <Rect
              key={index}
              x={index * 8}
              y={26 * (1 - share)}
              width={5}
              height={26 * share}
              rx={2}
              fill={share >= 0.85 ? ink.accent : ink.bar}
            />
          ))}
        </Svg>
      );
    case 'line':
      // The dot is centred on the last point of the path, 43 and 3; the two have to be moved
      // together.
      return (
        <Svg width={44} height={26}>
          <Path
            d="M1 20 9 14 17 17 25 8 33 11 43 3"
            fill="none"
            stroke={ink.accent}
            strokeWidth={2.2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <Circle cx={43} cy={3} r={2.6} fill={ink.accent} />
        </Svg>
      );
    case 'list':
      // A dot and its bar share a centre line: in row 1 the dot is at 12.5 and the bar runs from
      // 11 to 14. The bars shrink from 27.9 to 21.7 and 15.5.
      return (
        <Svg width={40} height={25}>
          {[0.9, 0.7, 0.5].flatMap((share, row) => [
            <Circle
              key={`dot${row}`}
              cx={2.5}
              cy={row * 10 + 2.5}
              r={2.5}
              fill={row === 0 ? colors.brand : ink.quiet}
            />,
            <Rect
              key={row}
              x={9}
              y={row * 10 + 1}
              width={31 * share}
              height={3}
              rx={1.5}
              fill={ink.quiet}
            />,
          ])}
        </Svg>
      );
    case 'donut':
      // Each arc is one dash followed by a gap as long as the whole ring, so the dash can't
      // repeat. The -90 moves the start to the top: the second arc begins at 0.45 * 360 - 90 = 72
      // degrees. Radius plus half the stroke is 13, half of the canvas.
      return (
        <Svg width={26} height={26}>
          {ARCS.map(({ from, share }, index) => (
            <Circle
              key={index}
              cx={13}
              cy={13}
              r={10.5}
              fill="none"
              stroke={ink.arcs[index]}
              strokeWidth={5}
              strokeDasharray={`${RING * share} ${RING}`}
              transform={`rotate(${from * 360 - 90} 13 13)`}
            />
          ))}
        </Svg>
      );
    default:
      // A missing or unknown kind gets an icon over two lines. Their widths serve as keys and so
      // have to differ.
      return (
        <>
          <SparklesIcon size={13} color={ink.accent} />
          {[34, 24].map((width) => (
            <View key={width} style={[styles.line, { width, backgroundColor: ink.line }]} />
          ))}
        </>
      );
  }
}

const styles = StyleSheet.create({
  box: {
    ...THUMB_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3.5,
    overflow: 'hidden',
  },
  light: { borderWidth: 1, borderColor: colors.line, backgroundColor: colors.bg },
  dark: { backgroundColor: colors.widgetDark },
  line: { height: 3, borderRadius: 2 },
});
