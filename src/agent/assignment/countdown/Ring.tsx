/*
 * Draws a countdown ring in two layers: a track with a progress arc, and above it a highlight that
 * sweeps over the filled part. Both follow the same live progress value, the arc for its length
 * and the highlight for how far it may travel. The highlight's own length comes from a clock
 * during render, while its movement runs in an animated style.
 */
import { View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { Circle, G, Path, Svg } from '@/platform/display/svg';
import { ProgressCircle } from '@/platform/motion/progressCircle';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { TICK_MS, useClock, useLiveProgress, useWaveLoop } from '../schedule/liveProgress';
import { shownProgress, type Wait } from '../schedule/scheduleBounds';

export const RING_SIZE = 140;
export const RING_STROKE = 6;
const CENTRE = RING_SIZE / 2;
/**
 * A radius of 67 plus half the stroke of 6 makes 70, exactly half the size, so the ring touches
 * the edge without being cut.
 */
const CIRCLE = { cx: CENTRE, cy: CENTRE, r: 67, strokeWidth: RING_STROKE };
const WAVE_MAX_DEG = 46;
/**
 * Keeps the wave shorter than the filled arc it runs over, however little is filled.
 */
const WAVE_SHARE = 0.6;
/** Nested translucent arcs stand in for a gradient along the circle. */
const WAVE_OFFSETS = [0, 0.13, 0.26, 0.39];

/** Fills clockwise from twelve o'clock as the wait goes by. */
export function Ring({ start, end }: Wait) {
  const progress = useLiveProgress(start, end, true);
  const { wave, waving } = useWaveLoop(true);
  // An SVG circle starts at three o'clock, so the group is turned back by 90 degrees about the
  // centre.
  return (
    <View style={absoluteFill}>
      <Svg testID="countdown-ring" width={RING_SIZE} height={RING_SIZE}>
        <Circle {...CIRCLE} fill="none" stroke={colors.line} />
        <G transform={`rotate(-90 ${CENTRE} ${CENTRE})`}>
          <ProgressCircle {...CIRCLE} stroke={colors.brand} progress={progress} />
        </G>
      </Svg>
      {waving && <Wave start={start} end={end} progress={progress} wave={wave} />}
    </View>
  );
}

function Wave({
  start,
  end,
  progress,
  wave,
}: Wait & Record<'progress' | 'wave', SharedValue<number>>) {
  const now = useClock(TICK_MS);
  // At a progress of 0.1 the arc is 36 degrees and the wave 21.6, rounded to 22; at 0.5 it would
  // be 108 and is capped at 46. Whole degrees keep the paths unchanged between most small steps.
  const span = Math.round(
    Math.min(WAVE_MAX_DEG, shownProgress(start, end, now) * 360 * WAVE_SHARE),
  );
  // At `wave` 1 the wave's tip meets the tip of the arc: half filled with a span of 46, it has
  // turned 180 - 46 = 134 degrees. The lower bound of zero stops it from turning backwards. It is
  // transparent at both ends of the loop, which hides the jump back to the start.
  const travel = useAnimatedStyle(() => ({
    opacity: interpolate(wave.get(), [0, 0.15, 0.85, 1], [0, 1, 1, 0]),
    transform: [{ rotate: `${wave.get() * Math.max(0, progress.get() * 360 - span)}deg` }],
  }));
  // Each offset trims both ends: with a span of 46, 0.13 runs from about 6 to 40 degrees. The arcs
  // overlap in the middle, so the wave is strongest there and thins out towards its ends.
  return (
    <Animated.View style={[absoluteFill, travel]}>
      <Svg width={RING_SIZE} height={RING_SIZE}>
        {WAVE_OFFSETS.map((offset) => (
          <Path
            key={offset}
            d={`M${pointAt(offset * span)}A${CIRCLE.r} ${CIRCLE.r} 0 0 1 ${pointAt((1 - offset) * span)}`}
            fill="none"
            stroke={colors.card}
            strokeOpacity={0.16}
            strokeWidth={RING_STROKE}
          />
        ))}
      </Svg>
    </Animated.View>
  );
}

/**
 * Degrees run clockwise from the top, so sine gives x and cosine is subtracted for y: 0 gives `70
 * 3` and 90 gives `137 70`.
 */
function pointAt(degrees: number): string {
  const angle = (degrees * Math.PI) / 180;
  return `${CENTRE + CIRCLE.r * Math.sin(angle)} ${CENTRE - CIRCLE.r * Math.cos(angle)}`;
}
