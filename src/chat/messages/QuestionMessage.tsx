/*
 * Lays out a question as a right-aligned column: photos, files, the quoted fragment, then the text
 * in its bubble. Files come from two lists, because those picked on this device can be opened by
 * their `uri` while those known to the service are only names. A part without content is left out.
 */
import { StyleSheet, View } from 'react-native';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { FileCard } from '@/composer/files/FileCard';
import { AttachmentImage } from '@/composer/images/AttachmentImage';
import type { AuthorizedImageSource } from '@/composer/images/useAuthorizedImage';
import { UserBubble } from '@/conversation/UserBubble';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import type { Question } from './message';

type Props = {
  message: Question;
  /**
   * Left undefined by the row until the question has an id.
   */
  onQuote?: (fragment: string) => void;
  onOpenImage: (source: AuthorizedImageSource) => void;
};

export function QuestionMessage({ message, onQuote, onOpenImage }: Props) {
  const t = useT();
  // `sentFiles` is missing on a question that was just asked. When a reload carries local
  // attachments over, it empties this list, so a file isn't shown both as an attachment and as a
  // name.
  const { text, attachments, sentFiles = [], quotedText } = message;
  const photos = attachments.filter((attachment) => attachment.kind === 'image');
  const files = attachments.filter((attachment) => attachment.kind === 'file');
  // Index keys serve here because two files may share a name. The text is compared with an empty
  // string since a question can consist of files alone, and would otherwise get an empty bubble.
  return (
    <View style={styles.column}>
      {photos.length > 0 && (
        <View style={[styles.part, styles.photos]}>
          {photos.map(({ uri }, index) => (
            <AttachmentImage
              key={index}
              uri={uri}
              label={t('chat.attachOpenPhoto')}
              style={styles.photo}
              onOpen={onOpenImage}
            />
          ))}
        </View>
      )}
      {files.map(({ uri, name, size, mime }, index) => (
        <View key={index} style={styles.part}>
          <AttachmentFileCard name={name} size={size} mime={mime} source={{ uri }} />
        </View>
      ))}
      {sentFiles.map((name, index) => (
        <View key={index} style={styles.part}>
          <FileCard name={name} />
        </View>
      ))}
      {quotedText ? (
        <View style={[styles.part, styles.quote]}>
          <AppText variant="caption" numberOfLines={3}>
            {quotedText}
          </AppText>
        </View>
      ) : null}
      {text !== '' && <UserBubble onQuote={onQuote}>{text}</UserBubble>}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  part: { alignSelf: 'flex-end', maxWidth: '85%' },
  photos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 6 },
  photo: { width: 96, height: 96, borderRadius: 14 },
  quote: { paddingLeft: 10, paddingVertical: 2, borderLeftWidth: 2, borderColor: colors.brand },
});
