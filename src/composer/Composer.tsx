/*
 * Joins a message draft to the input, the attachment strip, the character counter and the ways to
 * add files. Text, attachments and picks live in the draft; the component itself keeps only
 * whether the sheet is open, and derives the rest on each render. Files from the sheet, a paste or
 * a drop all enter through `draft.pick`. A send goes through `draft.send`, which hands the content
 * to the host's `onSend`.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { expectNextTap } from '@/platform/input/tapGuard';
import { useUnsentInput } from '@/ui/navigation/unsentInput';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { pickAttachments } from './attachments/pickAttachments';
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
import { createMessageDraft, useMessageDraft } from './message/messageDraft';

/** Takes a typed or dictated message with photos and files. */
export function Composer(props: ComposerProps) {
  const { disabled = false, active = true, attachmentsEnabled = true } = props;
  const { extraSendable = false, maxChars, accessory, inputCover, tone } = props;
  const t = useT();
  // The initialiser runs once per mounted composer. This draft lies idle while the host passes its
  // own.
  const [ownDraft] = useState(() => createMessageDraft());
  const draft = props.draft ?? ownDraft;
  const { text, attachments, picks, sending } = useMessageDraft(draft);
  const [sheetOpen, setSheetOpen] = useState(false);
  const { openImage, imageViewer } = useImagePreview();

  // Wider than `sending`: a host that disables the composer blocks sending and web files, but the
  // strip locks only during a send, so attachments can still be removed.
  const busy = disabled || sending;
  // Without a limit the text is not counted at all, and the counter below is not rendered.
  const count = maxChars === undefined ? 0 : charCount(text);
  const tooLong = maxChars !== undefined && count > maxChars;
  // Content that the host adds itself counts like an attachment, so a message with blank text can
  // be sent.
  const hasAttachments = attachments.length > 0 || extraSendable;
  // An accessory marked as live stays usable while the composer is busy; others are dimmed and
  // made inert.
  const accessoryBlocked = busy && !props.accessoryLive;
  // Reports unsent input only for a draft that is not stored. White space alone does not count,
  // and neither does the host's extra content.
  useUnsentInput(!draft.isStored && (attachments.length > 0 || text.trim() !== ''));

  // Repeats the checks for busy, length and empty content, so no caller can get past them. Picks
  // that are still arriving are held back by `sendDisabled` on the input instead.
  async function send() {
    if (busy || tooLong || (text.trim() === '' && !hasAttachments)) return;
    // The check after this reads `draft.get()` because `text` still holds the value of the render
    // in which the send began.
    const accepted = await draft.send((sent) =>
      props.onSend(sent.text, sent.attachments, sent.quote),
    );
    // Newer text is still being written.
    if (accepted && draft.get().text === '') Keyboard.dismiss();
  }

  // Sets only the wish to show the sheet. It is visible as long as attachments are also enabled
  // and no send is running.
  function openSheet() {
    tap();
    expectNextTap();
    Keyboard.dismiss();
    setSheetOpen(true);
  }

  // Serves both pasting and dropping. Files that come while the composer is busy are ignored, not
  // queued. The rest go through `pick`, so the strip shows a tile until they are ready.
  function attachWebFiles(files: File[]) {
    if (!busy) void draft.pick(() => acceptWebFiles(files));
  }

  // A covered input is made transparent and inert but stays mounted, so it keeps its state and its
  // size, which the cover fills. `onStop` is passed only while the host has disabled the composer,
  // not during the composer's own send. Only a stored draft receives transcripts through
  // `dictate`.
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
        picks={picks}
        contextTag={props.contextTag}
        locked={sending}
        onRemove={draft.removeAt}
        onAbandonPick={draft.abandonPick}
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
              value={text}
              onChange={draft.setText}
              onTranscript={draft.isStored ? draft.dictate : undefined}
              onSend={() => void send()}
              onStop={disabled && !sending ? props.onStop : undefined}
              busy={busy}
              thinking={sending || (props.thinking ?? disabled)}
              active={active}
              sendDisabled={tooLong || picks.length > 0}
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
        onPick={(choice) => void draft.pick((limit) => pickAttachments(choice, limit))}
      />
    </ComposerFrame>
  );
}

/**
 * `box-none` lets touches in the empty parts of a row reach what lies behind the composer, while
 * its children still receive theirs.
 */
const styles = StyleSheet.create({
  accessory: { marginBottom: 10, pointerEvents: 'box-none' },
  dimmed: { opacity: 0.5, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, pointerEvents: 'box-none' },
  input: { flex: 1 },
  covered: { opacity: 0, pointerEvents: 'none' },
  cover: absoluteFill,
});
