/*
 * Draws the recorder's input level as gradient bars scrolling over a fixed row of dots. A timer on
 * the JS thread writes each level with its time into one shared value; a frame callback on the UI
 * thread folds the newest reading into the waveform, and the bar path is derived from that. React
 * renders again for a new width or new props, not for each frame.
 */
import { useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDerivedValue, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import type { Recorder } from '@/platform/audio/recorder';
import { Defs, LinearGradient, Path, Stop, Svg } from '@/platform/display/svg';
import { AnimatedPath } from '@/platform/motion/animatedPath';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import {
  advanceWaveform,
  initialWaveform,
  levelFromMetering,
  SAMPLE_MS,
  WAVE_HEIGHT,
  waveformPath,
} from './waveform';

/**
 * 42 / 7 gives 6 bars, the fewest that `waveformPath` draws.
 */
const MIN_WIDTH = 42;
/** An older reading counts as silence, so a stalled JS thread flattens the bars instead of freezing them. */
const STALE_MS = 350;
/**
 * Shared by all instances. That works because `advanceWaveform` copies the samples instead of
 * changing them.
 */
const RESTING = initialWaveform();

/** The live input level as scrolling bars. Fills the rest of its row. */
export function VoiceWaveform({ recorder, dark = false }: { recorder: Recorder; dark?: boolean }) {
  const [width, setWidth] = useState(210);
  // Unique per instance, so two waveforms don't share a gradient; characters that could break the
  // `url(#…)` reference are stripped.
  const gradientId = `wave${useId().replace(/\W/g, '')}`;
  const reduced = useReducedMotionSetting();
  // `at: 0` makes the initial value stale, so it counts as silence until the first sample.
  const meter = useSharedValue({ level: 0, at: 0 });
  const wave = useSharedValue(RESTING);

  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const { level, at } = meter.get();
    const live = Date.now() - at > STALE_MS ? 0 : level;
    // The first frame has no predecessor: with 0 ms elapsed it replaces the live level but doesn't
    // scroll.
    wave.set(advanceWaveform(wave.get(), live, timeSincePreviousFrame ?? 0));
  }, false);

  useEffect(() => {
    // With reduced motion neither the timer nor the frame callback runs, and the bars are drawn as
    // dots.
    if (reduced) return undefined;
    const sample = () => meter.set({ level: readLevel(recorder), at: Date.now() });
    sample();
    const timer = setInterval(sample, SAMPLE_MS);
    frames.setActive(true);
    return () => {
      clearInterval(timer);
      frames.setActive(false);
    };
  }, [frames, meter, recorder, reduced]);

  const bars = useDerivedValue(() => waveformPath(wave.get(), width, reduced));
  const dots = waveformPath(RESTING, width, true);

  return (
    <View
      testID="voice-waveform"
      style={styles.wave}
      onLayout={(event) => setWidth(Math.max(MIN_WIDTH, event.nativeEvent.layout.width))}
    >
      <Svg width={width} height={WAVE_HEIGHT} viewBox={`0 0 ${width} ${WAVE_HEIGHT}`}>
        <Defs>
          <LinearGradient id={gradientId} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#c4a6ff" />
            <Stop offset={0.36} stopColor="#a58afa" />
            <Stop offset={0.55} stopColor="#417bf5" />
            <Stop offset={1} stopColor="#3775f4" />
          </LinearGradient>
        </Defs>
        <Path d={dots} fill={dark ? '#555164' : '#d6d3e8'} />
        <AnimatedPath d={bars} fill={`url(#${gradientId})`} />
      </Svg>
    </View>
  );
}

/**
 * A recorder that can't be metered right now reads as silence, so the timer goes on.
 */
function readLevel(recorder: Recorder): number {
  try {
    return levelFromMetering(recorder.metering());
  } catch {
    return 0;
  }
}

const styles = StyleSheet.create({
  wave: { flex: 1, minWidth: 0, height: WAVE_HEIGHT, overflow: 'hidden', pointerEvents: 'none' },
});
