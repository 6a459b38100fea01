/*
 * Draws the composer's parts outside the full composer: the field in seven tones, then with text,
 * attachments, a badge and while busy, followed by a dictation row and file cards. Input wraps the
 * field so that each copy holds its own text and can be typed in. Dictation joins the voice hook
 * to a microphone button and shows the active row in place of the text whenever the phase isn't
 * idle.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FileCard } from '@/composer/files/FileCard';
import { ComposerAttachmentButton } from '@/composer/input/ComposerAttachmentButton';
import { ComposerInput } from '@/composer/input/ComposerInput';
import { composerPalette, type ComposerTone } from '@/composer/input/composerPalette';
import { useVoiceInput } from '@/composer/voice/useVoiceInput';
import { VoiceActiveRow } from '@/composer/voice/VoiceActiveRow';
import { VoiceMicButton } from '@/composer/voice/VoiceMicButton';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { State, States } from '../States';

/**
 * The tones are split by backdrop: these sit straight on the page, while those in DARK_TONES go
 * inside a dark panel and also get the `dark` prop.
 */
const LIGHT_TONES: ComposerTone[] = ['light', 'white', 'storyLight'];
const DARK_TONES: ComposerTone[] = ['dark', 'story', 'storyDark', 'storyGlass'];

const nothing = () => {};

export default function ComposerPieces() {
  return (
    <States>
      <State name="tones">
        <View style={styles.stack}>
          {LIGHT_TONES.map((tone) => (
            <Input key={tone} tone={tone} />
          ))}
          <View style={[styles.stack, styles.dark]}>
            {DARK_TONES.map((tone) => (
              <Input key={tone} tone={tone} dark />
            ))}
          </View>
        </View>
      </State>
      <State name="text, attachments, a badge, stop, sending">
        <View style={styles.stack}>
          <Input value="Кечээки түшкөн акча өткөн жумадагыдан эмне үчүн аз болду?" />
          <Input hasAttachments />
          <Input hasAttachments voice={false} sendBadge={3} />
          <Input busy onStop={nothing} />
          <Input busy />
        </View>
      </State>
      <State name="dictation beside a plain field">
        <Dictation />
      </State>
      <State name="files" row>
        <FileCard name="Отчёт за декабрь по всем точкам.pdf" size={1_468_000} />
        <FileCard name="Калдыктар.xlsx" size={48_200} loading />
        <FileCard name="sales.csv" compact />
        <FileCard name="Договор.docx" compact />
      </State>
    </States>
  );
}

/**
 * The props are spread first, so the value, placeholder and handlers set after them win. A caller
 * can choose tone, badge or busy state, but an onSend passed in would have no effect.
 */
function Input(props: Partial<ComponentProps<typeof ComposerInput>>) {
  const t = useT();
  // A given value only seeds the state. Typing changes the copy held here, and sending empties it.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <ComposerInput
      {...props}
      value={value}
      placeholder={t('chat.composerPlaceholder')}
      onChange={setValue}
      onSend={() => setValue('')}
      attachment={(disabled) => (
        <ComposerAttachmentButton tone={props.tone} disabled={disabled} onPress={nothing} />
      )}
    />
  );
}

function Dictation() {
  const [text, setText] = useState('…');
  // Each transcript replaces the one before it, since the setter itself is the callback. The
  // ellipsis shows until the first arrives.
  const voice = useVoiceInput({ enabled: true, onTranscript: setText });
  // The microphone button takes separate colours here and not a tone, so they are read from the
  // light palette.
  const { icon, button } = composerPalette.light;
  return (
    <View style={styles.row}>
      <ComposerAttachmentButton filled onPress={nothing} />
      {voice.phase === 'idle' ? (
        <AppText style={styles.field}>{text}</AppText>
      ) : (
        <VoiceActiveRow voice={voice} style={styles.field} />
      )}
      <VoiceMicButton voice={voice} color={icon} backgroundColor={button} />
    </View>
  );
}

/**
 * `field` goes to both the plain text and the active row, so either one fills the space between
 * the buttons and the microphone keeps its place when they swap.
 */
const styles = StyleSheet.create({
  stack: { gap: 8 },
  dark: { padding: 8, borderRadius: 20, backgroundColor: colors.widgetDark2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  field: { flex: 1 },
});
