/*
 * Shows a step's state from a single progress value: the row brightens and slides into line, a
 * spinner turns, and a badge with a check takes its place near the end. Every frame follows from
 * `state` and `time` alone, with no animation started here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { lerp, range } from '@/lib/easing';
import { CheckIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { pose } from './pose';
import type { Readable } from './sceneClock';

export type StepLook = {
  row: StyleProp<ViewStyle>;
  /** How far to the right a waiting step is offset. */
  indent: number;
  markSize: number;
  outlineColor: string;
  spinnerSize: number;
  spinnerColor: string;
  badgeSize: number;
  badgeColor: string;
  checkColor: string;
};

type Props<Field extends string> = {
  state: Readable<Record<NoInfer<Field>, number>>;
  /** The step's progress in `state`. */
  by: Field;
  /** Turns the spinner, so that a given time always draws the same frame. */
  time: Readable<number>;
  look: StepLook;
  children: ReactNode;
};

/**
 * One turn takes 360 / 0.34, or about 1059 ms.
 */
const DEGREES_PER_MS = 0.34;

/** One step of the AI's work: dimmed while it waits, a spinner while it runs, a check mark once it is done. */
export function ProgressStep<Field extends string>(props: Props<Field>) {
  const { state, by, time, look, children } = props;
  const { indent, spinnerColor } = look;
  const progress = useDerivedValue(() => state.get()[by]);
  // Outside the running phase this stays at 0, so the changing time no longer restyles the
  // spinner, which is invisible at both ends anyway.
  const degrees = useDerivedValue(() =>
    progress.get() > 0 && progress.get() < 1 ? time.get() * DEGREES_PER_MS : 0,
  );

  const row = useAnimatedStyle(() =>
    pose({
      opacity: lerp(0.42, 1, progress.get()),
      x: indent * (1 - range(progress.get(), 0, 0.08)),
    }),
  );
  // Fades out from 0.78 to 0.96 while the badge comes in from 0.82 to 1, so the two overlap and
  // the mark is not left empty between them.
  const spinner = useAnimatedStyle(() => ({
    opacity: range(progress.get(), 0, 0.04) * (1 - range(progress.get(), 0.78, 0.96)),
    transform: [{ rotate: `${degrees.get()}deg` }],
  }));
  const badge = useAnimatedStyle(() => {
    const done = range(progress.get(), 0.82, 1);
    return pose({ opacity: done, scale: lerp(0.72, 1, done) });
  });

  const track = withAlpha(spinnerColor, 0.2);
  // Two sides in full colour and two faint ones make the turning visible; an even ring would seem
  // to stand still.
  const ring = {
    borderWidth: 2,
    borderTopColor: spinnerColor,
    borderRightColor: spinnerColor,
    borderBottomColor: track,
    borderLeftColor: track,
  };
  // The animated `row` comes last, so its opacity and offset win over the same properties in
  // `look.row`.
  return (
    <Animated.View style={[styles.row, look.row, row]}>
      <View style={[styles.mark, disc(look.markSize), { borderColor: look.outlineColor }]}>
        <Animated.View style={[styles.overlay, disc(look.spinnerSize), ring, spinner]} />
        <Animated.View
          style={[
            styles.overlay,
            disc(look.badgeSize),
            { backgroundColor: look.badgeColor },
            badge,
          ]}
        >
          <CheckIcon size={look.badgeSize * 0.6} color={look.checkColor} strokeWidth={3} />
        </Animated.View>
      </View>
      {children}
    </Animated.View>
  );
}

/**
 * Shared by the mark and its overlays: absolute children follow the parent's centring, which puts
 * spinner and badge on the same middle whatever their sizes.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: { ...centered, borderWidth: 1.5, backgroundColor: '#FFFFFF' },
  overlay: { ...centered, position: 'absolute' },
});
