/*
 * Combines a text field and voice input in one card over a single prompt string that the parent
 * holds. Typing replaces the string through onChange, while a finished transcript is first joined
 * to the current value and then takes the same way. The voice phase picks what the card shows: the
 * field when idle, the voice row otherwise.
 */
import { StyleSheet, View } from 'react-native';
import { appendTranscript } from '@/composer/voice/appendTranscript';
import { useVoiceInput } from '@/composer/voice/useVoiceInput';
import { VoiceActiveRow } from '@/composer/voice/VoiceActiveRow';
import { VoiceMicButton } from '@/composer/voice/VoiceMicButton';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { MAX_PROMPT_LENGTH } from '../../schedules/answerDraft';
import { Field } from './Field';

/**
 * Here enabled governs voice input and its button only; the text field doesn't receive it.
 */
type Props = { value: string; onChange: (prompt: string) => void; enabled: boolean };

/** What a new report should cover, typed or dictated. */
export function ReportPromptInput({ value, onChange, enabled }: Props) {
  const t = useT();
  const voice = useVoiceInput({
    enabled,
    onTranscript: (transcript) => onChange(appendTranscript(value, transcript)),
  });
  // Leaving the idle phase unmounts the field. No text is lost by that, since value lives in the
  // parent and fills the field again when it returns.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <AppText style={styles.title}>{t('schedule.question')}</AppText>
        <VoiceMicButton
          voice={voice}
          disabled={!enabled}
          color={colors.textSecondary}
          backgroundColor="transparent"
        />
      </View>
      {voice.phase === 'idle' ? (
        <Field
          bare
          multiline
          label={t('schedule.question')}
          placeholder={t('pulse.reportPromptExample')}
          maxLength={MAX_PROMPT_LENGTH}
          value={value}
          onChangeText={onChange}
          style={styles.field}
        />
      ) : (
        <VoiceActiveRow voice={voice} style={styles.voice} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 6, padding: 16, paddingTop: 10 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: -8 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 19 },
  field: { minHeight: 130, fontSize: 17, lineHeight: 25 },
  voice: { minHeight: 100 },
});
