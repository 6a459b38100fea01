/*
 * Shows a cancel button, followed by a status text or the waveform, as the voice input's phase
 * demands. It keeps no state of its own: a press goes to `voice.cancel`, and the outcome comes
 * back as a new phase in the `voice` prop. The waveform also covers the time before recording has
 * begun.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { CloseIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import type { VoiceInput } from './useVoiceInput';
import { VoiceWaveform } from './VoiceWaveform';

type Props = { voice: VoiceInput; style?: StyleProp<ViewStyle> };

/** Takes the place of a plain text field while its voice input is not idle. */
export function VoiceActiveRow({ voice, style }: Props) {
  const t = useT();
  return (
    <View style={[styles.row, style]}>
      <Pressable
        role="button"
        aria-label={t('common.cancel')}
        style={styles.cancel}
        onPress={voice.cancel}
      >
        <CloseIcon size={22} color={colors.textSecondary} />
      </Pressable>
      {voice.phase === 'transcribing' || voice.phase === 'failed' ? (
        <AppText style={styles.status}>
          {t(voice.phase === 'failed' ? 'chat.voiceKept' : 'chat.transcribing')}
        </AppText>
      ) : (
        <VoiceWaveform recorder={voice.recorder} />
      )}
    </View>
  );
}

/**
 * The 22-point icon sits in a touch target of at least 44 points, and the status shrinks to fit
 * beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cancel: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  status: { flexShrink: 1, fontSize: 16, color: colors.textSecondary },
});
