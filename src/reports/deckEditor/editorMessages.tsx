/*
 * Draws both sides of a deck editor's conversation. A user's message becomes a right-aligned
 * bubble with its author, slide and files, while an assistant's answer sits beside the logo and,
 * when it is linked to a version, gains a badge and possibly a card of changes. Badge and card
 * share one press handler, which passes the version's revision up to the caller. The components
 * keep no state of their own: what they show is worked out from the props on each render.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type {
  ReportEditorMessage,
  ReportEditorSlide,
  ReportEditorState,
} from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { formatSize } from '@/composer/attachments/formatSize';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { viewerColors } from '../viewer/viewerColors';
import { ChangesCard } from './changes/ChangesCard';

export function UserMessage({
  message,
  slides,
}: {
  message: ReportEditorMessage;
  slides: ReportEditorSlide[];
}) {
  const t = useT();
  const size = useLocalized(formatSize);
  // A null slide id means that no slide was selected, so the bubble has no title line. An id that
  // is not among `slides` still gets its line, but with an empty title.
  const { author, selected_slide_id: slideId } = message;
  return (
    <View style={styles.user}>
      {author && (
        <View style={styles.author}>
          <ProfileAvatar size={19} name={author.name} avatarUrl={author.avatar_url} />
          <AppText style={messageStyles.note}>{author.name}</AppText>
        </View>
      )}
      <View style={styles.bubble}>
        {slideId !== null && (
          <AppText numberOfLines={1} style={styles.accent}>
            {slides.find(({ id }) => id === slideId)?.title ?? ''}
          </AppText>
        )}
        <AppText selectable style={messageStyles.text}>
          {message.text}
        </AppText>
        {message.attachments.map((file) => (
          <View key={file.id} style={styles.file}>
            <AppText numberOfLines={1} style={styles.fileName}>
              {file.name}
            </AppText>
            <AppText style={messageStyles.note}>{size(file.size_bytes)}</AppText>
          </View>
        ))}
      </View>
      {message.status === 'failed' && (
        <AppText style={messageStyles.failure}>{t('common.unexpectedError')}</AppText>
      )}
    </View>
  );
}

type AssistantProps = {
  message: ReportEditorMessage;
  state: ReportEditorState;
  attachment: NotificationAttachment;
  onOpenVersion: (revision: number) => void;
};

/**
 * Looks up the version that the answer refers to and draws badge and card from that entry, so the
 * two can't disagree about the revision they open.
 */
export function AssistantMessage({ message, state, attachment, onOpenVersion }: AssistantProps) {
  const t = useT();
  // Without a matching entry in `state.versions` the answer is plain text. With versions 3 and 4
  // and a `version_revision` of 4, the badge reads "v4".
  const version = state.versions.find(({ revision }) => revision === message.version_revision);

  function openVersion() {
    tap();
    // Both callers of this function are rendered only when a version was found; the check is what
    // narrows the type inside the closure.
    if (version) onOpenVersion(version.revision);
  }

  // On failure the error text replaces the answer, whereas `UserMessage` keeps the text and adds
  // the error below it. A version with no changes keeps its badge but gets no card. `showSlides`
  // is true just for the deck's current revision: with `state.revision` at 4, the card of version
  // 4 gets it and that of version 3 doesn't.
  return (
    <AssistantBlock>
      <View style={styles.answer}>
        <View style={styles.fill}>
          <AppText selectable style={messageStyles.text}>
            {message.status === 'failed' ? t('common.unexpectedError') : message.text}
          </AppText>
        </View>
        {version && (
          <Pressable
            role="button"
            aria-label={t('reportEditor.version', { n: version.revision })}
            hitSlop={12}
            onPress={openVersion}
            style={styles.version}
          >
            <AppText style={styles.accent}>{`v${version.revision}`}</AppText>
          </Pressable>
        )}
      </View>
      {version && version.changes.length > 0 && (
        <ChangesCard
          version={version}
          attachment={attachment}
          showSlides={version.revision === state.revision}
          onPress={openVersion}
        />
      )}
    </AssistantBlock>
  );
}

/** The logo, with what the assistant says beside it. */
export function AssistantBlock({ children }: { children: ReactNode }) {
  return (
    <View style={styles.assistant}>
      <PelmoraLogoMark size={24} />
      <View style={styles.assistantContent}>{children}</View>
    </View>
  );
}

/**
 * Exported, unlike `styles` below, so a change here can affect text outside these two kinds of
 * message.
 */
export const messageStyles = StyleSheet.create({
  text: { lineHeight: 22, color: viewerColors.text },
  note: { fontSize: 12, lineHeight: 17, color: viewerColors.muted },
  failure: { fontSize: 13, lineHeight: 19, color: viewerColors.bad },
});

/**
 * The 87% limit on `user` keeps the bubble off the left edge, and the bubble's own 100% is
 * measured against that column. `fill` gives the answer the width that the badge leaves free, so
 * long text wraps beside it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  user: { alignSelf: 'flex-end', alignItems: 'flex-end', maxWidth: '87%', gap: 6 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bubble: {
    maxWidth: '100%',
    gap: 4,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: viewerColors.slide,
  },
  accent: { fontFamily: fonts.bodyMedium, fontSize: 12, color: viewerColors.accent },
  file: { marginTop: 4, paddingTop: 6, borderTopWidth: 1, borderColor: viewerColors.line },
  fileName: { fontFamily: fonts.bodyMedium, fontSize: 13, color: viewerColors.text },
  assistant: { flexDirection: 'row', gap: 10 },
  assistantContent: { flex: 1, gap: 10 },
  answer: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  version: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    backgroundColor: viewerColors.accentSoft,
  },
});
