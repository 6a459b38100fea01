/*
 * Fills the place of a conversation that is still loading with two questions, each a block on the
 * right, and the lines of their answers. Everything is packed to the bottom, so a short screen
 * cuts off the top.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';

export function ConversationSkeleton() {
  const t = useT();
  return (
    <SkeletonShell
      label={t('chat.loadingConversation')}
      style={styles.fill}
      bodyStyle={styles.body}
    >
      <Skeleton width="58%" height={44} style={styles.question} />
      <SkeletonLines widths={[94, 100, 86, 92, 54]} />
      <Skeleton width="44%" height={44} style={styles.question} />
      <SkeletonLines widths={[98, 88, 95, 62]} />
    </SkeletonShell>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  body: { flex: 1, justifyContent: 'flex-end', gap: 12, padding: 20 },
  question: { alignSelf: 'flex-end', marginVertical: 10 },
});
