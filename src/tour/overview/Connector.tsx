/*
 * Draws a thin vertical gradient line whose height and opacity follow one field of the timeline,
 * and which fades out early in the exit without shrinking back.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { range } from '@/lib/easing';
import type { Readable } from '../scene/sceneClock';
import type { OverviewState } from './overviewTimeline';

type Props = {
  state: Readable<OverviewState>;
  leave: Readable<number>;
  /**
   * Picks three things at once: the progress in `state`, the gradient in `styles` and whether
   * there is an arrow. A new value needs a field and a style of the same name.
   */
  by: 'feedLine' | 'resultLine';
  top: number;
  length: number;
};

/** A line that grows down the middle of the stage; the one into the engine ends in an arrow. */
export function Connector({ state, leave, by, top, length }: Props) {
  const progress = useDerivedValue(() => state.get()[by]);
  const growth = useAnimatedStyle(() => ({
    height: length * progress.get(),
    opacity: progress.get() * (1 - range(leave.get(), 0, 0.4)),
  }));
  return (
    <Animated.View style={[styles.line, styles[by], { top }, growth]}>
      {by === 'feedLine' && <View style={styles.arrow} />}
    </Animated.View>
  );
}

const FAINT = 'rgba(255, 255, 255, 0.08)';

const styles = StyleSheet.create({
  line: { position: 'absolute', left: '50%', width: 1, marginLeft: -0.5 },
  feedLine: { backgroundImage: `linear-gradient(to bottom, ${FAINT}, rgba(149, 139, 255, 0.72))` },
  resultLine: { backgroundImage: `linear-gradient(to bottom, rgba(151, 141, 255, 0.7), ${FAINT})` },
  arrow: {
    position: 'absolute',
    left: -3,
    bottom: -3.5,
    width: 7,
    height: 7,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: 'rgba(175, 168, 255, 0.8)',
    transform: [{ rotate: '45deg' }],
  },
});
