import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useT } from '../i18n/translate';
import { useStableCallback } from '../lib/async/stableCallback';
import { inertProps } from '../platform/accessibility/inertProps';
import { useUnsentInput } from '../ui/navigation/unsentInput';
import { tap } from '../ui/tokens/haptics';
import { absoluteFill } from '../ui/tokens/shape';
import { useAttachmentList } from './attachments/useAttachmentList';
import { acceptWebFiles } from './attachments/webFiles';
import { AttachmentStrip } from './AttachmentStrip';
import { AttachSheet } from './AttachSheet';
import { charCount } from './charCount';
import { CharCounter } from './CharCounter';
import { ComposerFrame } from './ComposerFrame';
import type { ComposerProps } from './composerProps';
import { DropTarget } from './DropTarget';
import { useImagePreview } from './images/useImagePreview';
import { ComposerAttachmentButton } from './input/ComposerAttachmentButton';
import { ComposerInput } from './input/ComposerInput';
import { useDraft } from './useDraft';
import { useSend } from './useSend';

/** Takes a typed or dictated message with photos and files. */
export function Composer(props: ComposerProps) {
  const { disabled = false, active = true, attachmentsEnabled = true } = props;
  const { extraSendable = false, maxChars, attachmentSource, accessory, inputCover, tone } = props;
  const t = useT();
  const [draft, setDraft] = useDraft(props);
  const [attachments, list] = useAttachmentList();
  const [sheetOpen, setSheetOpen] = useState(false);
  const { sending, send } = useSend();
  const { openImage, imageViewer } = useImagePreview();

  const busy = disabled || sending;
  const count = maxChars === undefined ? 0 : charCount(draft);
  const tooLong = maxChars !== undefined && count > maxChars;
  const hasAttachments = attachments.length > 0 || extraSendable;
  const accessoryBlocked = busy && !props.accessoryLive;
  useUnsentInput(attachments.length > 0 || (draft.trim() !== '' && !props.draftIsStored));

  useEffect(
    () => (attachmentsEnabled && !sending ? attachmentSource?.(list.add) : undefined),
    [attachmentSource, attachmentsEnabled, sending, list],
  );

  const { prefill } = props;
  useEffect(() => {
    if (prefill?.attachments) list.replace(prefill.attachments);
  }, [prefill, list]);

  // Compares with the draft as it is when the send ends: newer text must not be lost.
  const clearSentDraft = useStableCallback((sent: string) => {
    if (draft !== sent) return;
    setDraft('');
    Keyboard.dismiss();
  });

  function sendDraft() {
    const text = draft.trim();
    if (busy || tooLong || (text === '' && !hasAttachments)) return;
    void send(
      () => props.onSend(text, attachments),
      () => {
        clearSentDraft(draft);
        list.clearSent(attachments);
      },
    );
  }

  function openSheet() {
    tap();
    Keyboard.dismiss();
    setSheetOpen(true);
  }

  function attachWebFiles(files: File[]) {
    if (!busy) list.add(acceptWebFiles(files));
  }

  return (
    <ComposerFrame
      docked={props.docked}
      respectSafeArea={props.respectSafeArea}
      bottomOffset={props.bottomOffset}
      onHeight={props.onHeight}
    >
      {accessory ? (
        <View
          collapsable={false}
          style={[styles.accessory, accessoryBlocked && styles.dimmed]}
          {...(accessoryBlocked && inertProps)}
        >
          {accessory}
        </View>
      ) : null}
      <AttachmentStrip
        attachments={attachments}
        contextTag={props.contextTag}
        locked={sending}
        onRemove={list.removeAt}
        onOpenImage={openImage}
      />
      {maxChars !== undefined && <CharCounter count={count} max={maxChars} />}
      <View style={styles.row}>
        {props.leading}
        <View style={styles.input}>
          <View
            collapsable={false}
            style={inputCover ? styles.covered : null}
            {...(inputCover ? inertProps : null)}
          >
            <ComposerInput
              value={draft}
              onChange={setDraft}
              onSend={sendDraft}
              onStop={disabled && !sending ? props.onStop : undefined}
              busy={busy}
              thinking={sending || (props.thinking ?? disabled)}
              active={active}
              sendDisabled={tooLong}
              hasAttachments={hasAttachments}
              placeholder={props.placeholder ?? t('chat.composerPlaceholder')}
              busyPlaceholder={props.busyPlaceholder}
              tone={tone}
              voice={props.voice}
              sendBadge={props.sendBadge}
              focusRequest={props.focusRequest}
              focusOnNative={props.focusOnNative}
              onFocus={(kind) => kind === 'text' && props.onInputFocus?.()}
              onPasteFiles={attachmentsEnabled ? attachWebFiles : undefined}
              attachment={
                attachmentsEnabled
                  ? (off) => (
                      <ComposerAttachmentButton tone={tone} disabled={off} onPress={openSheet} />
                    )
                  : undefined
              }
            />
          </View>
          {inputCover ? <View style={styles.cover}>{inputCover}</View> : null}
          {attachmentsEnabled && active && <DropTarget onFiles={attachWebFiles} />}
        </View>
      </View>
      {imageViewer}
      <AttachSheet
        visible={sheetOpen && attachmentsEnabled && !sending}
        onHide={() => setSheetOpen(false)}
        onPick={(choice) => void list.pick(choice)}
      />
    </ComposerFrame>
  );
}

const styles = StyleSheet.create({
  accessory: { marginBottom: 10, pointerEvents: 'box-none' },
  dimmed: { opacity: 0.5, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, pointerEvents: 'box-none' },
  input: { flex: 1 },
  covered: { opacity: 0, pointerEvents: 'none' },
  cover: absoluteFill,
});
