/*
 * Renders the body of an open pin's bubble, which is either a text field with its buttons or, once
 * voice input leaves its idle phase, a dictation panel in the same place. The comment text belongs
 * to the caller: typed text and transcripts both go out through onChange and come back as the text
 * prop. That is why the words survive the field being unmounted during dictation. The voice object
 * is created once in the bubble and passed down, so the panel can change with each phase without
 * owning the recording. Both faces are built from the same row and footer heights, which keeps the
 * bubble steady when they swap.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { appendTranscript } from '@/composer/voice/appendTranscript';
import { useVoiceInput, type VoiceInput } from '@/composer/voice/useVoiceInput';
import { MicrophoneIcon } from '@/composer/voice/VoiceRecordButton';
import { VoiceWaveform } from '@/composer/voice/VoiceWaveform';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { MessageField } from '@/platform/input/messageField';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { useElapsedLabel } from '@/ui/timing/elapsedLabel';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { COMMENT_MAX } from '../comments/drafts';
import { TapButton } from '../TapButton';

type Props = {
  text: string;
  /**
   * Receives the whole new comment, not just the added part.
   */
  onChange: (text: string) => void;
  onRemove: () => void;
  onDone: () => void;
};

/** Where a pin's comment is typed or dictated. */
export function PinBubble({ text, onChange, onRemove, onDone }: Props) {
  const t = useT();
  // A transcript is joined to the text already there and sent on as one full value, the same way
  // out that typing uses.
  const onTranscript = useStableCallback((transcript: string) =>
    onChange(appendTranscript(text, transcript)),
  );
  // The hook lives here and not in Dictation, because Dictation is mounted only after the phase
  // has left idle. Keyboard.dismiss is handed over as the start callback, since the field gives
  // way to the recording panel.
  const voice = useVoiceInput({ enabled: true, onTranscript, onStart: Keyboard.dismiss });

  // A phase change swaps only the children of the animated view, so the fade plays once per
  // mounted bubble and not after each dictation. On return to idle the field mounts anew and
  // autoFocus applies again. Done is disabled while the comment is blank: three spaces trim to
  // nothing and count as blank. The mic is 36 wide with a hitSlop of 6 on each side, which makes a
  // 48-wide target.
  return (
    <Animated.View testID="dash-editor-bubble" entering={ENTER} style={styles.bubble}>
      {voice.phase === 'idle' ? (
        <>
          <Private>
            <MessageField
              testID="dash-editor-bubble-input"
              autoFocus
              value={text}
              maxLength={COMMENT_MAX}
              placeholder={t('web.comments.placeholder')}
              placeholderTextColor={colors.textTertiary}
              selectionColor={colors.brand}
              onChangeText={onChange}
              ref={null}
              minHeight={FIELD_MIN}
              maxHeight={108}
              onEnter={onDone}
              // In a browser the field keeps its keys to itself, so the back key handler never hears this one.
              onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && onDone()}
              style={styles.field}
            />
          </Private>
          <View style={styles.footer}>
            <TapButton
              testID="dash-editor-bubble-mic"
              label={t('dashEditor.dictate')}
              hitSlop={6}
              style={styles.mic}
              onPress={voice.toggle}
            >
              <MicrophoneIcon size={19} color="#59566E" />
            </TapButton>
            <View style={styles.grow} />
            <Action
              testID="dash-editor-bubble-remove"
              text={t('common.remove')}
              onPress={onRemove}
            />
            <Action
              primary
              testID="dash-editor-bubble-done"
              text={t('common.done')}
              disabled={!text.trim()}
              onPress={onDone}
            />
          </View>
        </>
      ) : (
        <Dictation voice={voice} />
      )}
    </Animated.View>
  );
}

/**
 * Covers every phase but idle. Transcribing and failed return early, and whatever remains gets the
 * recording view with its waveform and timer. The hooks stand above those returns because they
 * must run in the same order on each render.
 */
function Dictation({ voice }: { voice: VoiceInput }) {
  const t = useT();
  // The initialiser runs once per mount, so the start time is fixed when the panel first appears
  // and re-renders do not reset the timer.
  const [startedAt] = useState(() => serviceDate().toISOString());
  const elapsed = useElapsedLabel(startedAt);
  // There is nothing to press here, yet the empty footer is kept: it holds its 36 plus a margin of
  // 6, so the bubble does not shrink between recording and the returned field.
  if (voice.phase === 'transcribing') {
    return (
      <>
        <View style={styles.row}>
          <RainbowSpinner size={16} />
          <AppText style={styles.note}>{t('chat.transcribing')}</AppText>
        </View>
        <View style={styles.footer} />
      </>
    );
  }
  // Offers two ways on: cancel, or retry. The arrow functions keep the press event from reaching
  // cancel and retry as an argument, and void marks the result of retry as deliberately not
  // awaited.
  if (voice.phase === 'failed') {
    return (
      <>
        <View style={styles.row}>
          <AppText style={styles.note}>{t('chat.voiceKept')}</AppText>
        </View>
        <View style={styles.footer}>
          <Action text={t('common.cancel')} onPress={() => voice.cancel()} />
          <View style={styles.grow} />
          <Action primary text={t('chat.retry')} onPress={() => void voice.retry()} />
        </View>
      </>
    );
  }
  // The waveform takes the free width and clips what runs over, while the tabular label is meant
  // to keep the digits from shifting as they change.
  return (
    <>
      <View style={styles.row}>
        <View style={styles.recording} />
        <View style={styles.waveform}>
          <VoiceWaveform recorder={voice.recorder} />
        </View>
        <AppText tabular style={styles.note}>
          {elapsed}
        </AppText>
      </View>
      <View style={styles.footer}>
        <Action text={t('common.cancel')} onPress={() => voice.cancel()} />
        <View style={styles.grow} />
        <Action
          primary
          testID="dash-editor-bubble-voice-done"
          text={t('common.done')}
          onPress={voice.finish}
        />
      </View>
    </>
  );
}

type ActionProps = {
  text: string;
  primary?: boolean;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
};

/**
 * Only text and primary are used here; disabled, testID and onPress travel on to TapButton through
 * the spread.
 */
function Action({ text, primary, ...button }: ActionProps) {
  // A hitSlop of 4 on each button exactly fills the footer's gap of 8, so two neighbours' touch
  // areas meet without overlapping.
  return (
    <TapButton hitSlop={4} style={[styles.action, primary && styles.primary]} {...button}>
      <AppText style={[styles.actionText, primary && styles.primaryText]}>{text}</AppText>
    </TapButton>
  );
}

/**
 * Shared by the field's minimum and the dictation row, so a one-line comment and the recording
 * panel are equally high: 44 + 6 + 36 = 86 inside the padding. FIELD_MIN and GREY must stay above
 * the style sheet, which reads them as the module loads.
 */
const FIELD_MIN = 44;
const GREY = '#ECEEF5';
const ENTER = FadeIn.duration(200);

const styles = StyleSheet.create({
  bubble: {
    ...cardBase,
    borderWidth: StyleSheet.hairlineWidth,
    padding: 10,
    paddingLeft: 14,
    boxShadow: '0 16px 40px rgba(18, 23, 43, 0.28)',
  },
  field: {
    padding: 0,
    fontFamily: fonts.body,
    fontSize: 15,
    lineHeight: 21,
    color: colors.text,
    textAlignVertical: 'top',
  },
  row: { minHeight: FIELD_MIN, flexDirection: 'row', alignItems: 'center', gap: 10 },
  recording: { width: 9, height: 9, borderRadius: 5, backgroundColor: colors.bad },
  waveform: { flex: 1, height: 28, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  note: { fontSize: 13, color: colors.textTertiary },
  footer: { height: 36, marginTop: 6, flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  mic: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: GREY,
  },
  action: {
    height: 34,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: GREY,
  },
  primary: { backgroundColor: colors.brand },
  actionText: { fontFamily: fonts.bodySemi, fontSize: 13.5 },
  primaryText: { color: colors.card },
});
