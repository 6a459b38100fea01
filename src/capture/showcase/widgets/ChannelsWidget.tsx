/*
 * Draws a ring chart of sales by channel with a legend beside it. One eased progress value scales
 * the arcs' lengths, their offsets and the number in the middle, so the ring unrolls while the
 * number counts up. The legend shows final values throughout.
 */
import { View } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';
import { easeOut } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { card, centered, row } from '../kit/canvas';
import { T } from '../kit/texts';
import { pct } from '../text/figures';
import { sc } from '../text/sc';
import { WTitle, type WidgetProps } from './WTitle';

/**
 * `from` is the sum of the shares before it: 0.85 = 0.54 + 0.31. The shares add up to 1, which
 * closes the ring. The first entry is the one named in the middle, so the largest must stay first.
 */
const CHANNELS = [
  { name: 'Зал', from: 0, share: 0.54, color: '#f58a3c' },
  { name: 'Доставка', from: 0.54, share: 0.31, color: colors.brand },
  { name: 'Самовывоз', from: 0.85, share: 0.15, color: '#2fc79a' },
] as const;

/**
 * The stroke reaches 52 + 8.5 = 60.5 from the centre, which fits the 132 box.
 */
const RING = { cx: 66, cy: 66, r: 52, strokeWidth: 17, fill: 'none' };
const CIRCUMFERENCE = 2 * Math.PI * RING.r;
/**
 * Cut from the end of each arc to part it from the next. At the start of the growth this would
 * make the length negative, hence the `Math.max`.
 */
const SEGMENT_GAP = 2;

export function ChannelsWidget({ p }: WidgetProps) {
  const grown = easeOut(p);
  const [leader] = CHANNELS;
  // Each arc is a single dash, as the gap after it is a whole circumference. A negative offset
  // moves the dash forward to its place, and the rotation puts the start at the top. Offsets grow
  // with the lengths, so the arcs stay adjacent: halfway, the first ends and the second begins at
  // 0.27.
  return (
    <View style={card}>
      <WTitle title={sc('Структура продаж')} sub={sc('Каналы продаж, вчера')} />
      <View style={row(22)}>
        <View>
          <Svg width={132} height={132}>
            <G transform="rotate(-90 66 66)">
              <Circle {...RING} stroke="#EEF0F7" />
              {CHANNELS.map(({ name, from, share, color }) => (
                <Circle
                  key={name}
                  {...RING}
                  stroke={color}
                  strokeDasharray={[
                    Math.max(0, share * CIRCUMFERENCE * grown - SEGMENT_GAP),
                    CIRCUMFERENCE,
                  ]}
                  strokeDashoffset={-from * CIRCUMFERENCE * grown}
                />
              ))}
            </G>
          </Svg>
          <View style={[absoluteFill, centered]}>
            <T font="disp" size={22}>{`${Math.round(leader.share * 100 * grown)}%`}</T>
            <T size={12.5} color={colors.textTertiary}>
              {sc(leader.name)}
            </T>
          </View>
        </View>
        <View style={{ flex: 1, gap: 14 }}>
          {CHANNELS.map(({ name, share, color }) => (
            <View key={name} style={row(8)}>
              <View style={[disc(10), { backgroundColor: color }]} />
              <T font="med" size={15} style={{ flex: 1 }}>
                {sc(name)}
              </T>
              <T font="semi" size={15}>
                {pct(Math.round(share * 100))}
              </T>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}
