import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { RainbowSpinner } from '../../ui/motion/RainbowSpinner';
import type { VoiceInput } from './useVoiceInput';
import { VoiceRecordButton } from './VoiceRecordButton';

type Props = {
  voice: VoiceInput;
  disabled?: boolean;
  color: string;
  backgroundColor: string;
  onPressIn?: () => void;
};

/** The record button wired to a voice input; a spinner while it transcribes. */
export function VoiceMicButton({ voice, onPressIn, ...look }: Props) {
  const t = useT();
  if (voice.phase === 'transcribing') {
    return (
      <View style={styles.spinner}>
        <RainbowSpinner size={20} accessibilityLabel={t('chat.transcribing')} />
      </View>
    );
  }
  return (
    <VoiceRecordButton
      {...look}
      label={t(
        voice.phase === 'recording' ? 'reportEditor.stopRecording' : 'reportEditor.microphone',
      )}
      recording={voice.phase !== 'idle'}
      onStart={() => {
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

const styles = StyleSheet.create({
  spinner: { width: 44, height: 44, margin: -2, alignItems: 'center', justifyContent: 'center' },
});
