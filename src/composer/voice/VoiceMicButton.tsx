/*
 * Picks one of three controls by the phase of a voice input: a spinner while transcribing, a retry
 * button after a failure, and the record button otherwise. The record button's gestures are passed
 * on to the voice input, whose next phase then decides what is drawn.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RefreshIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { tap } from '@/ui/tokens/haptics';
import { buttonShapes } from '../input/buttonShapes';
import type { VoiceInput } from './useVoiceInput';
import { VoiceRecordButton } from './VoiceRecordButton';

type Props = {
  voice: VoiceInput;
  disabled?: boolean;
  color: string;
  backgroundColor: string;
  onPressIn?: () => void;
};

/** The record button wired to a voice input; a spinner while it transcribes, and another try when that failed. */
export function VoiceMicButton({ voice, onPressIn, ...look }: Props) {
  const t = useT();
  if (voice.phase === 'transcribing') {
    return (
      <View style={styles.spinner}>
        <RainbowSpinner size={20} accessibilityLabel={t('chat.transcribing')} />
      </View>
    );
  }
  if (voice.phase === 'failed') {
    return (
      <Pressable
        role="button"
        aria-label={t('chat.retry')}
        hitSlop={2}
        style={[buttonShapes.circle, { backgroundColor: look.backgroundColor }]}
        onPress={() => {
          tap();
          void voice.retry();
        }}
      >
        <RefreshIcon size={20} color={look.color} />
      </Pressable>
    );
  }
  // `recording` is already true while the voice input prepares, so the finish arrow appears at
  // once, but the label speaks of stopping only when recording has really begun.
  return (
    <VoiceRecordButton
      {...look}
      label={t(
        voice.phase === 'recording' ? 'reportEditor.stopRecording' : 'reportEditor.microphone',
      )}
      recording={voice.phase !== 'idle'}
      onStart={() => {
        // The parent hears of the press before the voice input starts.
        onPressIn?.();
        void voice.start();
      }}
      onFinish={voice.release}
      onCancel={voice.cancel}
      onDrop={voice.drop}
      onAccessibilityTap={() => void voice.toggle()}
    />
  );
}

/**
 * The negative margin makes the 44-point box take up 40 points, as `VoiceRecordButton` does, so
 * the row keeps its layout when one replaces the other.
 */
const styles = StyleSheet.create({
  spinner: { width: 44, height: 44, margin: -2, alignItems: 'center', justifyContent: 'center' },
});
