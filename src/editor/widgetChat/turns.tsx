/*
 * Renders the two sides of a widget conversation: what a person asked and what the AI answered.
 * `VersionTurn` builds both from one stored version, while the two parts are also exported for a
 * turn that has no version yet. Both put their content inside `Private` and get their captions
 * from the formatters in `versionTexts`, which return an empty string when there is nothing to
 * show.
 */
import { StyleSheet, View } from 'react-native';
import type { WidgetVersion } from '@/api/dashboards/widgetVersions';
import { UserBubble } from '@/conversation/UserBubble';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { Private } from '@/ui/feedback/Private';
import { Markdown } from '@/ui/markdown/Markdown';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { messageTime, responseMetadata, versionSummary } from './versionTexts';

/** An earlier request, and the version that answered it. */
export function VersionTurn({ version }: { version: WidgetVersion }) {
  const summary = useLocalized(versionSummary);
  // A version without a request time uses its creation time, so both halves then show the same
  // moment. A null request text becomes an empty bubble text.
  return (
    <CardBoundary where="widget_version" resetKey={version}>
      <EditorUserMessage
        text={version.request_text ?? ''}
        authorName={version.author_name}
        authorAvatarUrl={version.author_avatar_url}
        requestedAt={version.request_created_at ?? version.created_at}
      />
      <AiResponse
        text={summary(version)}
        respondedAt={version.created_at}
        durationMs={version.duration_ms}
      />
    </CardBoundary>
  );
}

type RequestProps = {
  text: string;
  authorName?: string | null;
  authorAvatarUrl?: string | null;
  requestedAt: string | null;
};

export function EditorUserMessage({
  text,
  authorName,
  authorAvatarUrl,
  requestedAt,
}: RequestProps) {
  const t = useT();
  const time = useLocalized(messageTime)(requestedAt);
  // `||` and not `??`: an empty name also gets the fallback, and the avatar receives the same name
  // as the label.
  const name = authorName || t('editor.requestAuthorFallback');
  return (
    <Private style={styles.message}>
      <View style={styles.author}>
        <ProfileAvatar name={name} avatarUrl={authorAvatarUrl} size={24} />
        <AppText numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        {time !== '' && <AppText variant="caption">{time}</AppText>}
      </View>
      <UserBubble>{text}</UserBubble>
    </Private>
  );
}

type ResponseProps = {
  text: string;
  notice?: string;
  respondedAt: string | null;
  /**
   * Null or missing leaves the duration out of the caption; 0 is still shown, as one second.
   */
  durationMs?: number | null;
};

export function AiResponse({ text, notice, respondedAt, durationMs }: ResponseProps) {
  const metadata = useLocalized(responseMetadata)(respondedAt, durationMs);
  // The conditions are made boolean first, since an empty string left as a child outside a text
  // element can be an error in React Native.
  return (
    <Private style={styles.message}>
      <Markdown>{text}</Markdown>
      {!!notice && <AppText variant="caption">{notice}</AppText>}
      {metadata !== '' && <AppText variant="caption">{metadata}</AppText>}
    </Private>
  );
}

/**
 * The author line is capped at 85% and `name` may shrink, so a long name is cut to one line and
 * the time keeps its place.
 */
const styles = StyleSheet.create({
  message: { gap: 6 },
  author: {
    alignSelf: 'flex-end',
    maxWidth: '85%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  name: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 13 },
});
