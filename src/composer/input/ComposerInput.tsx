/*
 * Lays out the composer's pill: a left slot, the text field with its overlays, and the action
 * buttons at the right. The text arrives as `value` and leaves through `onChange`. Dictation comes
 * from `useVoiceInput`, whose phase goes into `inputState` together with the busy and send flags
 * to choose the buttons shown. While dictation runs, the field stays mounted but hidden and
 * read-only, a voice layer is drawn in its place, and the left slot turns into a cancel button.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { MessageField } from '@/platform/input/messageField';
import type { MessageFieldHandle } from '@/platform/input/messageField.types';
import { showKeyboardFor } from '@/platform/input/softKeyboard';
import { CloseIcon } from '@/ui/icons/icons';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill, whiteFieldShadow } from '@/ui/tokens/shape';
import { appendTranscript } from '../voice/appendTranscript';
import { useVoiceInput } from '../voice/useVoiceInput';
import { useHoldHint, VoiceHoldHint } from '../voice/VoiceHoldHint';
import { VoiceMicButton } from '../voice/VoiceMicButton';
import { SendButton, StopButton } from './actionButtons';
import { buttonShapes } from './buttonShapes';
import type { ComposerInputProps } from './composerInputProps';
import { composerPalette, tonePalette } from './composerPalette';
import { FIELD_TEXT, Placeholder, ThinkingLine, VoiceLayer } from './fieldOverlays';
import { inputState } from './inputState';

/**
 * With the field's vertical margins of 1 this makes 40, the height of the round buttons, so a
 * single line of text sits level with them.
 */
const FIELD_MIN_HEIGHT = 38;
const FIELD_MAX_HEIGHT = 115;

/** The input pill: a growing text field with dictation and a send or stop button. The caller owns the text. */
export function ComposerInput(props: ComposerInputProps) {
  const { value, onChange, onSend, onStop, onFocus, focusRequest, focusOnNative } = props;
  const { active = true, busy = false, dark = false, tone, sendBadge } = props;
  // By passing `thinking` itself, a caller can be busy without the thinking line, or show that
  // line while the field stays editable.
  const thinking = props.thinking ?? busy;
  const usable = active && !busy;
  const t = useT();
  const palette = tonePalette(tone, dark);
  const field = useRef<MessageFieldHandle>(null);
  const [focused, setFocused] = useState(false);
  const hint = useHoldHint();

  // A transcript goes to `onTranscript` when given, and is otherwise appended to `value` here.
  // `outlivesField` is set only in the first case, because the fallback depends on the `value` of
  // a render of this component.
  const voice = useVoiceInput({
    enabled: usable,
    onTranscript:
      props.onTranscript ?? ((transcript) => onChange(appendTranscript(value, transcript))),
    outlivesField: props.onTranscript !== undefined,
    onStart() {
      Keyboard.dismiss();
      onFocus?.('voice');
    },
    onHoldHint: hint.show,
  });

  // Any phase but idle counts, so the field also stays read-only while a recording is being
  // transcribed.
  const dictating = voice.phase !== 'idle';
  const editable = usable && !dictating;
  // The placeholder is drawn as an overlay, and the field's own one is made transparent. Text or
  // dictation hides the overlay.
  const showsPlaceholder = value === '' && !dictating;
  // `action` picks at most one of the stop, mic and send buttons, while `sendBeforeMic` can put an
  // extra send button ahead of it.
  const { action, sendBeforeMic, sendBlocked, sendReady } = inputState({
    value,
    phase: voice.phase,
    active,
    busy,
    thinking,
    sendDisabled: props.sendDisabled ?? false,
    hasAttachments: props.hasAttachments ?? false,
    voice: props.voice ?? true,
    canStop: onStop !== undefined,
  });
  // Shared by both send buttons so that they agree on colours, badge and blocking; `ready` and the
  // spinner are set separately.
  const send = { palette, disabled: sendBlocked, badge: sendBadge, onPress: onSend };

  // Also runs on mount, so a value that is truthy from the start focuses the field at once.
  // Passing the same value again does nothing; a counter has to go from 1 to 2, for example.
  useEffect(() => {
    if (focusRequest && (focusOnNative || Platform.OS === 'web')) showKeyboardFor(field.current);
  }, [focusRequest, focusOnNative]);

  return (
    <View
      style={[
        styles.pill,
        { backgroundColor: palette.surface, borderColor: palette.border },
        tone === 'white' && styles.whitePill,
      ]}
    >
      {tone === 'white' && focused && <View testID="composer-focus-ring" style={styles.ring} />}
      {dictating ? (
        <Pressable
          role="button"
          aria-label={t('common.cancel')}
          hitSlop={9}
          style={buttonShapes.slim}
          onPress={voice.cancel}
        >
          <CloseIcon size={20} color={palette.icon} />
        </Pressable>
      ) : (
        props.attachment?.(!usable)
      )}
      <View style={styles.field}>
        <MessageField
          ref={field}
          value={value}
          editable={editable}
          maxLength={props.maxLength}
          minHeight={FIELD_MIN_HEIGHT}
          maxHeight={FIELD_MAX_HEIGHT}
          placeholder={thinking && value === '' ? '' : props.placeholder}
          aria-label={thinking ? props.placeholder : undefined}
          placeholderTextColor="transparent"
          keyboardAppearance={dark ? 'dark' : 'light'}
          style={[styles.text, { color: palette.text }, dictating && styles.hidden]}
          onChangeText={(text) => {
            hint.hide();
            // Text events that arrive while the field is read-only are dropped, so they cannot
            // change the caller's text during dictation or while busy.
            if (editable) onChange(text);
          }}
          onFocus={() => {
            setFocused(true);
            onFocus?.('text');
          }}
          onBlur={() => {
            setFocused(false);
            props.onBlur?.();
          }}
          onEnter={() => sendReady && !dictating && onSend()}
          onPasteFiles={props.onPasteFiles}
        />
        {showsPlaceholder && !thinking && (
          <Placeholder text={props.placeholder} color={palette.muted} />
        )}
        {showsPlaceholder && thinking && (
          <ThinkingLine
            text={props.busyPlaceholder ?? t('chat.inputThinking')}
            color={palette.muted}
          />
        )}
        {dictating && <VoiceLayer voice={voice} palette={palette} dark={dark} />}
      </View>
      {sendBeforeMic && <SendButton {...send} ready />}
      {action === 'stop' && <StopButton onPress={onStop} />}
      {action === 'mic' && (
        <VoiceMicButton
          voice={voice}
          disabled={!usable}
          color={palette.onButton}
          backgroundColor={palette.button}
          onPressIn={() => {
            hint.hide();
            tap();
          }}
        />
      )}
      {action === 'send' && (
        <SendButton
          {...send}
          ready={sendReady}
          spinning={thinking || voice.phase === 'transcribing'}
        />
      )}
      <VoiceHoldHint
        shown={hint.shown}
        label={t('chat.voiceHoldHint')}
        backgroundColor={dark ? composerPalette.dark.button : colors.text}
      />
    </View>
  );
}

/**
 * Shared by the pill and its focus ring, whose corners would not line up otherwise.
 */
const RADIUS = 30;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 6,
    minHeight: 54,
    padding: 7 - StyleSheet.hairlineWidth,
    paddingLeft: 12,
    borderRadius: RADIUS,
    borderWidth: StyleSheet.hairlineWidth,
  },
  whitePill: { borderColor: 'transparent', boxShadow: whiteFieldShadow },
  ring: {
    ...absoluteFill,
    borderRadius: RADIUS,
    borderWidth: 1.5,
    borderColor: colors.brand,
    pointerEvents: 'none',
  },
  field: { flex: 1, marginVertical: 1, marginLeft: 4 },
  text: {
    ...FIELD_TEXT,
    paddingVertical: 9,
    paddingHorizontal: 0,
    textAlignVertical: 'center',
    includeFontPadding: false,
  },
  hidden: { opacity: 0 },
});
