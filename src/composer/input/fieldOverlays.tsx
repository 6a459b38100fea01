/*
 * Draws what lies over a composer's text field: a placeholder, a line that shows thinking, and a
 * layer for voice input. The parent decides when one of them is mounted; the two animated ones
 * fade in and out as it does so. They share the `overlay` style, which lets touches through to the
 * field below, and their words go through `Line`, which uses the metrics of `FIELD_TEXT`.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill } from '@/ui/tokens/shape';
import type { VoiceInput } from '../voice/useVoiceInput';
import { VoiceWaveform } from '../voice/VoiceWaveform';
import type { TonePalette } from './composerPalette';
import { ThinkingDot } from './ThinkingDot';

export const FIELD_TEXT = { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 20 } as const;

type LineProps = { text?: string; color: string };

/** The input's own placeholder would wrap, or be cut off without an ellipsis. Screen readers still get that one. */
export function Placeholder(props: LineProps) {
  return (
    <View aria-hidden style={styles.overlay}>
      <Line {...props} />
    </View>
  );
}

/**
 * Each delay is also its dot's React key, so no two may be equal.
 */
const DOT_DELAYS = [0, 150, 300];
const THINKING_IN = FadeIn.duration(360);
const THINKING_OUT = FadeOut.duration(260);

export function ThinkingLine(props: LineProps) {
  return (
    <Animated.View entering={THINKING_IN} exiting={THINKING_OUT} style={styles.overlay}>
      <Line {...props} />
      <View style={styles.dots}>
        {DOT_DELAYS.map((delay) => (
          <ThinkingDot key={delay} delay={delay} color={props.color} />
        ))}
      </View>
    </Animated.View>
  );
}

const VOICE_IN = FadeIn.duration(180);
const VOICE_OUT = FadeOut.duration(120);

/**
 * `VoiceLayer` looks its phase up here without a fallback, so each phase needs an entry. An idle
 * voice reads as preparing, which gives a layer mounted in that phase a label too.
 */
const STATUS = {
  idle: 'chat.preparingVoice',
  preparing: 'chat.preparingVoice',
  recording: 'reportEditor.recording',
  transcribing: 'chat.transcribing',
  failed: 'chat.voiceKept',
} as const;

type VoiceProps = { voice: VoiceInput; palette: TonePalette; dark: boolean };

/**
 * The label names the status in each phase, also while the waveform stands in for the words, so a
 * screen reader hears the change from recording to transcribing.
 */
export function VoiceLayer({ voice: { phase, recorder }, palette, dark }: VoiceProps) {
  const t = useT();
  const status = t(STATUS[phase]);
  return (
    <Animated.View
      accessible
      role="status"
      aria-live="polite"
      aria-label={status}
      entering={VOICE_IN}
      exiting={VOICE_OUT}
      style={styles.overlay}
    >
      {phase === 'transcribing' || phase === 'failed' ? (
        <Line text={status} color={palette.muted} />
      ) : (
        <VoiceWaveform recorder={recorder} dark={dark} />
      )}
    </Animated.View>
  );
}

/**
 * In a row with the dots, a long text shrinks and ends in an ellipsis instead of pushing them out.
 */
function Line({ text, color }: LineProps) {
  return (
    <AppText numberOfLines={1} style={[styles.line, { color }]}>
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  overlay: { ...absoluteFill, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  line: { ...FIELD_TEXT, flexShrink: 1 },
  dots: { flexDirection: 'row', gap: 3, marginLeft: 4, marginTop: 7 },
});
