/*
 * Lays out a member's message against the right edge, from top to bottom: author line, text
 * bubble, focused widget, comment chips and attachments. Apart from the author line, a part with
 * nothing to show is left out. Comments go to CommentChip, and the MIME type sends an attachment
 * either to an image preview or to a file card.
 */
import { StyleSheet, View } from 'react-native';
import type { ChangeChatMessage } from '@/api/dashboards/dashboardChanges';
import { widgets } from '@/api/dashboards/widgets';
import { ComposerContextTag } from '@/composer/ComposerContextTag';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { AttachmentImage } from '@/composer/images/AttachmentImage';
import type { AuthorizedImageSource } from '@/composer/images/useAuthorizedImage';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { isCommentsOnlyPrompt } from '../changeChat/prompts';
import { CommentChip } from './CommentChip';
import { MessageAuthor } from './MessageAuthor';

type Props = {
  message: ChangeChatMessage;
  orgId: string;
  dashboardId: string;
  onOpenImage: (source: AuthorizedImageSource) => void;
};

/** A request or an answer, with the widget, comments and files that went with it. */
export function MemberMessage({ message, orgId, dashboardId, onOpenImage }: Props) {
  const t = useT();
  const anchors = message.anchors ?? [];
  // When the prompt is one that isCommentsOnlyPrompt recognises, the chips already show what was
  // said and the bubble is dropped. The check on anchors matters: without chips, hiding the bubble
  // would leave the message with no text.
  const chipsSayItAll = anchors.length > 0 && isCommentsOnlyPrompt(message.content);
  // The fallback author name uses `||` so that an empty name is replaced as well as a missing one.
  // MessageAuthor takes a message without a name for the AI editor's, so a member's message has to
  // pass one.
  return (
    <View style={styles.message}>
      <MessageAuthor
        name={message.author_name || t('editor.chatTaskAuthor')}
        avatarUrl={message.author_avatar_url}
        createdAt={message.created_at}
      />
      {!chipsSayItAll && (
        <View style={styles.bubble}>
          <AppText selectable style={styles.text}>
            {message.content}
          </AppText>
        </View>
      )}
      {message.focus_widget && (
        <ComposerContextTag
          caption={t('editor.focusTagCaption')}
          label={message.focus_widget.widget_title || t('editor.focusTagUnnamed')}
        />
      )}
      {anchors.length > 0 && (
        <View style={styles.chips}>
          {anchors.map(({ number, comment, widget_title }) => (
            <CommentChip key={number} number={number} text={comment} widgetTitle={widget_title} />
          ))}
        </View>
      )}
      {message.attachments?.map(({ id, name, mime }) => {
        // The attachment id is resolved within its organisation and dashboard, and the file card's
        // key below carries the same three ids.
        const url = widgets.dashboardChangeAttachmentUrl(orgId, dashboardId, id);
        // For example, image/png becomes a picture that opens in the viewer, while application/pdf
        // becomes a compact file card.
        return mime.startsWith('image/') ? (
          <AttachmentImage
            key={id}
            authorized
            uri={url}
            label={name}
            style={styles.image}
            fit={IMAGE_BOUNDS}
            onOpen={onOpenImage}
          />
        ) : (
          <AttachmentFileCard
            key={id}
            compact
            name={name}
            mime={mime}
            source={{ remote: { key: [orgId, dashboardId, id], url } }}
          />
        );
      })}
    </View>
  );
}

/**
 * Kept outside the component so that renders share one object.
 */
const IMAGE_BOUNDS = { maxWidth: 220, maxHeight: 320 };

const styles = StyleSheet.create({
  message: { alignSelf: 'flex-end', alignItems: 'flex-end', maxWidth: '90%', gap: 8 },
  bubble: {
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    borderTopRightRadius: 6,
    backgroundColor: colors.brandSoft,
  },
  text: { lineHeight: 22 },
  chips: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 6,
  },
  image: { width: 210, height: 140, borderRadius: 14 },
});
