/*
 * Gathers a wish in words, typed or dictated, with optional photos and a scope, and hands it to
 * the parent as one object. The scope follows what the text suggests until the user picks one, and
 * it decides the hint and the label of the submit button. The text goes through useKeptInput under
 * a key of its widget, while the photos and the picked scope are plain state of the form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAttachments, type ImageAttachment } from '@/composer/attachments/attachment';
import { pickImageAttachments } from '@/composer/attachments/pickAttachments';
import { ComposerAttachmentButton } from '@/composer/input/ComposerAttachmentButton';
import { composerPalette } from '@/composer/input/composerPalette';
import { appendTranscript } from '@/composer/voice/appendTranscript';
import { useVoiceInput } from '@/composer/voice/useVoiceInput';
import { VoiceActiveRow } from '@/composer/voice/VoiceActiveRow';
import { VoiceMicButton } from '@/composer/voice/VoiceMicButton';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { suggestScope, type VariantScope } from './scope';
import { ScopeOption } from './ScopeOption';
import type { VariantWish } from './useVariantEdit';
import { WishPhoto } from './WishPhoto';

/**
 * Limits the picker and addPhotos alike; the attach button disappears once this many are held.
 */
const MAX_PHOTOS = 3;

/**
 * Translation keys, looked up by scope, so a further VariantScope would need its own entry here
 * and its own option in the radio group.
 */
const SCOPE_TEXTS = {
  all: {
    title: 'editor.variantScopeAll',
    sub: 'editor.variantScopeAllSub',
    hint: 'editor.variantScopeHintAll',
    submit: 'editor.variantEditSubmitAll',
  },
  one: {
    title: 'editor.variantScopeOne',
    sub: 'editor.variantScopeOneSub',
    hint: 'editor.variantScopeHintOne',
    submit: 'editor.variantEditSubmitOne',
  },
} as const;

type FormProps = {
  widgetId: string;
  cardTitle: string;
  /** The 1-based position of the variant in view. */
  variantNumber: number;
  /**
   * Turns off voice input and shows the submit button as loading while a wish is being started.
   */
  busy: boolean;
  /** Resolves to true once the AI has taken the wish. */
  onSubmit: (wish: VariantWish) => Promise<boolean>;
};

type Props = FormProps & { visible: boolean; onClose: () => void };

/** Collects what the AI should change about a card. The form unmounts with the sheet, which empties it. */
export function VariantEditSheet({ visible, onClose, ...form }: Props) {
  const t = useT();
  return (
    <Sheet
      name="widget_variant_edit"
      title={t('editor.variantEditTitle')}
      visible={visible}
      onClose={onClose}
    >
      <WishForm {...form} />
    </Sheet>
  );
}

function WishForm({ widgetId, cardTitle, variantNumber: n, busy, onSubmit }: FormProps) {
  const t = useT();
  // The key names the widget and not the variant, so all variants of a widget share one text. The
  // function settle receives the outcome of the submit.
  const [text, setText, settle] = useKeptInput(`wish/${widgetId}`, '');
  // Null means that the user has not picked yet, which lets the suggestion count.
  const [picked, setPicked] = useState<VariantScope | null>(null);
  const [photos, setPhotos] = useState<ImageAttachment[]>([]);
  const voice = useVoiceInput({
    enabled: !busy,
    // The updater form adds the transcript to the text as it is on arrival, not as it was when the
    // dictation began.
    onTranscript: (transcript) => setText((typed) => appendTranscript(typed, transcript)),
  });
  const dictating = voice.phase !== 'idle';
  // An explicit pick wins, then the suggestion, then 'all'. The suggestion is worked out anew on
  // each render, so it can change while the user types, but after a press on 'one' no text changes
  // the scope.
  const scope = picked ?? suggestScope(text) ?? 'all';

  // Called after the wait for the picker, when photos may have changed since the press. The stable
  // callback is there so that the new ones join the current list, not the one that attach started
  // with.
  const addPhotos = useStableCallback((more: ImageAttachment[]) => {
    // Cuts to the free places once more, as the picker's limit was worked out before it opened:
    // with 2 photos held, 3 - 2 = 1, and only the first new one is passed on.
    const { list, exceeded } = addAttachments(photos, more.slice(0, MAX_PHOTOS - photos.length));
    // The message does not stop the update: whatever addAttachments returned is still stored.
    if (exceeded) notifyFailed(t('chat.attachSizeLimit'));
    setPhotos(list);
  });
  async function attach() {
    // A failed pick becomes null and leaves the photos as they are, without an unhandled
    // rejection.
    const more = await pickImageAttachments(MAX_PHOTOS - photos.length).catch(() => null);
    if (more) addPhotos(more);
  }

  // The submit button lies outside the scroll area, so a long form does not push it out of reach.
  // It is disabled while the text is blank, so photos alone cannot be sent. The photo keys include
  // the position because the same picture may be attached twice, and a removal compares the
  // objects rather than their addresses.
  return (
    <>
      <SheetScroll contentContainerStyle={styles.form}>
        <Private style={styles.wish}>
          <AppText numberOfLines={1} style={styles.note}>
            {t('editor.variantEditSubtitle', { title: cardTitle, n })}
          </AppText>
          {dictating ? (
            <VoiceActiveRow voice={voice} style={styles.field} />
          ) : (
            <SheetTextInput
              multiline
              value={text}
              onChangeText={setText}
              aria-label={t('editor.variantEditPlaceholder')}
              placeholder={t('editor.variantEditPlaceholder')}
              placeholderTextColor={colors.textTertiary}
              style={[styles.field, styles.input]}
            />
          )}
        </Private>
        <View style={styles.tools}>
          {photos.length < MAX_PHOTOS && (
            <ComposerAttachmentButton
              filled
              label={t('editor.variantEditAttach')}
              disabled={dictating}
              onPress={() => void attach()}
            />
          )}
          <VoiceMicButton
            voice={voice}
            disabled={busy}
            color={composerPalette.light.icon}
            backgroundColor={composerPalette.light.button}
          />
          {photos.map((photo, index) => (
            <WishPhoto
              key={`${index}:${photo.uri}`}
              uri={photo.uri}
              number={index + 1}
              onRemove={() => setPhotos(photos.filter((other) => other !== photo))}
            />
          ))}
        </View>
        <AppText style={groupLabelText}>{t('editor.variantScopeLabel')}</AppText>
        <View role="radiogroup" aria-label={t('editor.variantScopeLabel')} style={styles.scopes}>
          {(['all', 'one'] as const).map((option) => (
            <ScopeOption
              key={option}
              selected={option === scope}
              title={t(SCOPE_TEXTS[option].title)}
              sub={t(SCOPE_TEXTS[option].sub)}
              onPress={() => setPicked(option)}
            />
          ))}
        </View>
        <AppText style={[styles.note, styles.hint]}>{t(SCOPE_TEXTS[scope].hint)}</AppText>
      </SheetScroll>
      <Button
        label={t(SCOPE_TEXTS[scope].submit)}
        disabled={text.trim() === ''}
        loading={busy}
        onPress={() => onSubmit({ text: text.trim(), scope, n, photos }).then(settle)}
      />
    </>
  );
}

/**
 * The field style serves both the text input and the voice row, so the box keeps its look when
 * dictation replaces the input.
 */
const styles = StyleSheet.create({
  form: { gap: 12, paddingBottom: 16 },
  wish: { gap: 12 },
  note: { fontSize: 13.5, lineHeight: 18, color: colors.textSecondary },
  field: {
    minHeight: 72,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radii.control,
    backgroundColor: colors.bg,
  },
  input: {
    maxHeight: 160,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
    textAlignVertical: 'top',
  },
  tools: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  scopes: { flexDirection: 'row', gap: 10 },
  hint: { padding: 12, borderRadius: 12, backgroundColor: colors.bg },
});
