/*
 * Shows a coloured dot for the schedule's tone, with a ring that grows and fades around it while
 * the tone is "live". The loop supplies a shared value, from which the ring's style is computed.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors, chevronColor } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { useLoop } from './liveProgress';
import type { ScheduleModel } from './scheduleModel';

const TONES = { live: colors.ok, idle: colors.brand, paused: chevronColor, broken: colors.warn };

const breath = () => withTiming(1, { duration: 2_400, easing: Easing.out(Easing.quad) });

export function LiveDot({ tone }: Pick<ScheduleModel, 'tone'>) {
  const { value, looping } = useLoop(tone === 'live', breath);
  const ring = useAnimatedStyle(() => {
    // The ring is done at a value of 0.8 and stays invisible for the rest, which makes a pause
    // between breaths. At 0.4, grown is 0.5, so the opacity is 0.35 and the scale 1.
    const grown = Math.min(1, value.get() / 0.8);
    return { opacity: 0.7 * (1 - grown), transform: [{ scale: 0.5 + grown }] };
  });
  return (
    <View style={styles.slot}>
      {looping && <Animated.View style={[styles.ring, ring]} />}
      <View style={[disc(10), { backgroundColor: TONES[tone] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center' },
  ring: { ...disc(18), position: 'absolute', borderWidth: 2, borderColor: colors.ok },
});
