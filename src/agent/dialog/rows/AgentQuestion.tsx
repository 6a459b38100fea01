/*
 * Lays out a question, aligned to the right, in the order images, files, quote, text. Attachments
 * come from one of two sources: the local files while the item has them, otherwise the stored
 * ones, whose remote address is looked up by path. `renderStored` serves both the images and the
 * other files among the stored ones and decides for each which card it gets.
 */
import { StyleSheet, View } from 'react-native';
import type { AgentAttachment } from '@/api/agent/message';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { FileCard } from '@/composer/files/FileCard';
import { AttachmentImage } from '@/composer/images/AttachmentImage';
import type { AuthorizedImageSource } from '@/composer/images/useAuthorizedImage';
import { UserBubble } from '@/conversation/UserBubble';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import type { QuestionItem } from '../engine/dialogItems';

type Props = {
  item: QuestionItem;
  /** Null while the file's id is unknown. */
  remoteFile: (path: string) => { url: string; key: readonly string[] } | null;
  onOpenImage: (source: AuthorizedImageSource) => void;
};

const isImage = ({ mime }: AgentAttachment) => mime.startsWith('image/');

export function AgentQuestion({ item, remoteFile, onOpenImage }: Props) {
  const t = useT();
  const { text, local, quote } = item;
  // Local files take precedence, so a question that holds both lists doesn't show its attachments
  // twice.
  const stored = local.length > 0 ? [] : item.attachments;
  // Shared by local and stored images, so both look alike and open through the same callback.
  const thumbnail = { label: t('chat.attachOpenPhoto'), style: styles.image, onOpen: onOpenImage };

  function renderStored(file: AgentAttachment) {
    const { path, name, size, mime } = file;
    const remote = remoteFile(path);
    // Without an address the card shows only name and size. This check comes before the image
    // check, so a stored image whose file id is unknown appears as a card among the images until
    // `remoteFile` can resolve it.
    if (!remote) return <FileCard key={path} name={name} size={size} />;
    if (isImage(file))
      return <AttachmentImage key={path} uri={remote.url} authorized {...thumbnail} />;
    return (
      <AttachmentFileCard key={path} name={name} size={size} mime={mime} source={{ remote }} />
    );
  }

  // Local keys add the index because the same uri may occur twice. Stored files are keyed by path
  // alone, so paths must be unique within a question.
  const images = [
    ...local
      .filter(({ kind }) => kind === 'image')
      .map(({ uri }, index) => (
        <AttachmentImage key={`${uri}:${index}`} uri={uri} {...thumbnail} />
      )),
    ...stored.filter(isImage).map(renderStored),
  ];
  // Each part is left out when it has nothing to show: a question of photos alone gets no empty
  // bubble.
  return (
    <View style={styles.column}>
      {images.length > 0 && <View style={styles.images}>{images}</View>}
      {local
        .filter((one) => one.kind === 'file')
        .map(({ uri, name, size, mime }, index) => (
          <AttachmentFileCard
            key={`${uri}:${index}`}
            name={name}
            size={size}
            mime={mime}
            source={{ uri }}
          />
        ))}
      {stored.filter((file) => !isImage(file)).map(renderStored)}
      {quote ? (
        <View style={styles.quote}>
          <AppText numberOfLines={3} style={styles.quoted}>
            {quote}
          </AppText>
        </View>
      ) : null}
      {text ? <UserBubble>{text}</UserBubble> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'flex-end', gap: 8 },
  images: {
    maxWidth: '85%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 6,
  },
  image: { width: 132, height: 132, borderRadius: 16 },
  quote: { maxWidth: '84%', paddingLeft: 10, borderLeftWidth: 3, borderColor: colors.brand },
  quoted: { fontSize: 14, lineHeight: 19, color: colors.textSecondary },
});
