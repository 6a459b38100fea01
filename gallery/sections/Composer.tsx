/*
 * Runs the message composer on local state alone: a sent message is encoded, appended to a list
 * and drawn above the field with its photos, file cards and the start of each encoded payload. The
 * composer reports its height through onHeight, and that one number sizes both the list's bottom
 * padding and the fog. Two chips set the composer's disabled state and its context tag, and the
 * composer can clear both from its own side, through onStop and onRemove.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { AttachmentPayload } from '@/api/attachmentPayload';
import { hasSession } from '@/api/tokens';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { AttachmentImage } from '@/composer/images/AttachmentImage';
import { useImagePreview } from '@/composer/images/useImagePreview';
import { Chip } from '@/ui/controls/Chip';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

/**
 * Keeps the attachments as they were picked beside their encoded form: the first draw the photos
 * and cards, the second give the caption with name, type and the first eight characters of the
 * data.
 */
type Message = { text: string; attachments: ComposerAttachment[]; payload: AttachmentPayload[] };

/**
 * One object outside the component, so that its identity stays the same from render to render.
 */
const FIT = { maxWidth: 200, maxHeight: 200 };

/** A working composer. Dictation needs a session, such as the one that the browser tests store. */
export default function ComposerSection() {
  // Entries are only appended, never moved or removed, which is why the index can serve as the key
  // of a message.
  const [messages, setMessages] = useState<Message[]>([]);
  // Stays 0 until the composer reports. A reported 56 gives the list a bottom padding of 86 and
  // the fog a height of 96.
  const [height, setHeight] = useState(0);
  const [answering, setAnswering] = useState(false);
  const [tagged, setTagged] = useState(false);
  const { openImage, imageViewer } = useImagePreview();
  // `void` drops the result, because React would take a value returned from an effect for its
  // cleanup function.
  useEffect(() => void hasSession(), []);

  async function send(text: string, attachments: ComposerAttachment[]) {
    // A message is listed only once its attachments are encoded. If encoding rejects, nothing is
    // added and the rejection goes back to the caller of onSend.
    const payload = await encodeAttachments(attachments);
    // The updater form matters after the await: another message may have been added meanwhile, and
    // a list captured before it would drop that one.
    setMessages((sent) => [...sent, { text, attachments, payload }]);
  }

  return (
    <>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: height + 30 }]}>
        <View style={styles.switches}>
          <Chip label="Answering" selected={answering} onPress={() => setAnswering(!answering)} />
          <Chip label="Context tag" selected={tagged} onPress={() => setTagged(!tagged)} />
        </View>
        {messages.map(({ text, attachments, payload }, index) => (
          <View key={index} testID="sent" style={styles.message}>
            {attachments.map((item) =>
              item.kind === 'image' ? (
                <AttachmentImage
                  key={item.uri}
                  uri={item.uri}
                  label="Sent photo"
                  fit={FIT}
                  style={styles.photo}
                  onOpen={openImage}
                />
              ) : (
                <AttachmentFileCard key={item.uri} {...item} source={item} />
              ),
            )}
            <AppText>{text}</AppText>
            {payload.map(({ name, mime, data_b64 }) => (
              <AppText key={name} variant="caption">
                {`${name} · ${mime} · ${data_b64.slice(0, 8)}`}
              </AppText>
            ))}
          </View>
        ))}
      </ScrollView>
      <ComposerFog height={height + 40} />
      <Composer
        maxChars={300}
        disabled={answering}
        onSend={send}
        onStop={() => setAnswering(false)}
        onHeight={setHeight}
        contextTag={
          tagged
            ? {
                caption: 'Виджет',
                label: 'Выручка по часам за последнюю неделю',
                removeLabel: 'Remove the tag',
                // The same flag drives the chip, so removing the tag in the composer also
                // deselects "Context tag" above.
                onRemove: () => setTagged(false),
              }
            : null
        }
      />
      {imageViewer}
      <ToastHost />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  switches: { flexDirection: 'row', gap: 8 },
  message: { alignItems: 'flex-end', gap: 6 },
  photo: { width: 120, height: 120, borderRadius: 14, backgroundColor: colors.line },
});
