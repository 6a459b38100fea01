/*
 * Renders a chat message that didn't come from a member, choosing its form by kind. A status
 * becomes a compact clock row; the other kinds go under an author line to Body, which picks a
 * completion card, Markdown, a fixed error text or plain selectable text.
 */
import { StyleSheet, View } from 'react-native';
import type { ChangeChatMessage } from '@/api/dashboards/dashboardChanges';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { ClockIcon } from '@/ui/icons/icons';
import { Markdown } from '@/ui/markdown/Markdown';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { EditorCompletionCard } from '../cards/EditorCompletionCard';
import { MessageAuthor } from './MessageAuthor';
import { timeOf } from './timeOf';

type Props = { message: ChangeChatMessage; onViewChanges?: (revisionId: string) => void };

/** A message of the AI editor. */
export function EditorMessage({ message, onViewChanges }: Props) {
  const time = useLocalized(timeOf);
  // Returns before the author line is drawn, so a status carries its time under its own text
  // instead.
  if (message.kind === 'status') {
    return (
      <View style={styles.status}>
        <ClockIcon size={15} color={colors.textTertiary} />
        <View style={styles.statusBody}>
          <AppText style={styles.statusText}>{message.content}</AppText>
          <AppText variant="caption">{time(message.created_at)}</AppText>
        </View>
      </View>
    );
  }
  return (
    <View style={styles.message}>
      <MessageAuthor createdAt={message.created_at} />
      <Body message={message} onViewChanges={onViewChanges} />
    </View>
  );
}

function Body({ message, onViewChanges }: Props) {
  const t = useT();
  const { kind, content, result_revision_id: revisionId } = message;
  // The card needs both a revision to open and a handler to open it with. A result lacking either
  // falls through to the last return and shows its content as text.
  if (kind === 'result' && revisionId && onViewChanges) {
    return (
      <EditorCompletionCard
        gap={0}
        items={message.result_items ?? []}
        onViewChanges={() => onViewChanges(revisionId)}
      />
    );
  }
  if (kind === 'answer') return <Markdown>{content}</Markdown>;
  // The content of an error is the service's own diagnostics.
  if (kind === 'error')
    return <AppText style={[styles.text, styles.error]}>{t('common.unexpectedError')}</AppText>;
  // A conflict shows a translated notice in place of its content; other kinds that get this far
  // show the content as it came.
  return (
    <AppText selectable style={styles.text}>
      {kind === 'conflict' ? t('editor.chatPlanStaleMessage') : content}
    </AppText>
  );
}

const styles = StyleSheet.create({
  message: { gap: 8 },
  text: { lineHeight: 22 },
  error: { color: colors.textSecondary },
  status: { flexDirection: 'row', gap: 8 },
  statusBody: { flex: 1, gap: 2 },
  statusText: { fontSize: 13, lineHeight: 17, color: colors.textSecondary },
});
