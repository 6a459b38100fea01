/*
 * Draws the pieces of a chat: a welcome with its orb, a sent message, an author line, a spinner
 * and a suggestion. The components here keep no state and start no timers. Time, progress and
 * rotation arrive as props, so the caller works them out for each frame.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { clamp01, lerp } from '@/lib/easing';
import { pose } from '@/tour/scene/pose';
import { GlSphere } from '@/ui/motion/orb/GlSphere';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { spring } from '../motion';
import { sc } from '../text/sc';
import { band, HAIRLINE_RING, row } from './canvas';
import { AppIcon, Glyph } from './Glyph';
import { T } from './texts';

type WelcomeProps = {
  t: number;
  duration: number;
  headline: string;
  line: string;
  opacity: number;
};

/** An empty conversation. The orb's own time swings out and back over the scene, so the clip loops. */
export function Welcome({ t, duration, headline, line, opacity }: WelcomeProps) {
  // The orb's time is 0 at the start, 3000 at a quarter of the duration, 6000 at half and 0 again
  // at the end. The duration must not be 0, because t is divided by it.
  return (
    <View style={[band(190, 0), styles.welcome, { opacity }]}>
      <GlSphere size={180} timeMs={3000 * (1 - Math.cos((2 * Math.PI * t) / duration))} />
      <T font="dispM" size={22} top={14} style={[styles.middle, styles.headline]}>
        {headline}
      </T>
      <T size={15.5} top={10} color={colors.textSecondary} style={styles.middle}>
        {line}
      </T>
    </View>
  );
}

type BubbleProps = {
  text: string;
  /** Linear progress of its flight up from the input bar. */
  sent: number;
  /**
   * How far below its final top the bubble starts.
   */
  flight: number;
  top: number;
  maxWidth: number;
};

export function SentBubble({ text, sent, flight, top, maxWidth }: BubbleProps) {
  // The spring shapes only position and scale; opacity follows the linear progress and is full
  // from 0.5 on. With arrived at 0.5 and a flight of 200, the bubble is 100 below its place at a
  // scale of 0.96.
  const arrived = spring(sent);
  const motion = pose({
    opacity: clamp01(2 * sent),
    y: (1 - arrived) * flight,
    scale: lerp(0.92, 1, arrived),
  });
  return (
    <View style={[styles.bubble, { top, maxWidth }, motion]}>
      <T size={17} lineHeight={23}>
        {text}
      </T>
    </View>
  );
}

export function Author({ name, children }: { name: string; children?: ReactNode }) {
  return (
    <View style={row(8)}>
      <AppIcon size={26} />
      <T font="semi" size={14.5}>
        {name}
      </T>
      {children}
    </View>
  );
}

export function SpinnerRing({
  size,
  degrees,
  opacity = 1,
}: {
  size: number;
  degrees: number;
  opacity?: number;
}) {
  // The transparent top border leaves a gap in the ring, and without that gap the rotation
  // couldn't be seen.
  return (
    <View
      style={[disc(size), styles.ring, { opacity, transform: [{ rotate: `${degrees}deg` }] }]}
    />
  );
}

export function Suggestion({ text, style }: { text: string; style: StyleProp<ViewStyle> }) {
  return (
    <View style={[row(10), styles.suggestion, style]}>
      <View style={styles.fill}>
        <T size={12.5} color={colors.textTertiary}>
          {sc('Продолжить разбор')}
        </T>
        <T font="med" size={16} top={1}>
          {text}
        </T>
      </View>
      <Glyph name="chevron" size={18} color={colors.brand} />
    </View>
  );
}

/**
 * The bubble is pinned by its right edge, so longer text extends it to the left until maxWidth
 * makes it wrap.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  welcome: { alignItems: 'center' },
  middle: { textAlign: 'center' },
  headline: { letterSpacing: -0.6 },
  bubble: {
    position: 'absolute',
    right: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 20,
    backgroundColor: colors.brandSoft,
  },
  ring: { borderWidth: 2.4, borderColor: colors.brand, borderTopColor: 'transparent' },
  suggestion: {
    paddingHorizontal: 16,
    paddingVertical: 9,
    borderRadius: 18,
    backgroundColor: '#fff',
    boxShadow: HAIRLINE_RING,
  },
});
