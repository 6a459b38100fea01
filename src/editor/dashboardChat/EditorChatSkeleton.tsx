/*
 * Holds the chat's place with shapes laid out like a conversation: a request at the right, a short
 * author line, three lines of answer, and a card with three rows and a wide bar. SkeletonShell
 * gets the translated loading label for the whole group. Both the chat and the screen for a
 * missing dashboard show it while they load.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { cardBase } from '@/ui/tokens/shape';

export function EditorChatSkeleton() {
  const t = useT();
  // The row widths in the card double as React keys, so they have to stay distinct.
  return (
    <SkeletonShell label={t('editor.chatLoading')} style={styles.shell} bodyStyle={styles.body}>
      <Skeleton width="62%" height={44} borderRadius={18} style={styles.request} />
      <Skeleton width="40%" height={12} borderRadius={6} />
      <SkeletonLines widths={[100, 92, 76]} />
      <View style={styles.card}>
        <Skeleton width="52%" height={16} borderRadius={8} />
        {(['84%', '70%', '78%'] as const).map((width) => (
          <View key={width} style={styles.row}>
            <Skeleton width={26} height={26} borderRadius={9} />
            <Skeleton width={width} height={12} borderRadius={6} />
          </View>
        ))}
        <Skeleton width="100%" height={44} borderRadius={14} />
      </View>
    </SkeletonShell>
  );
}

const styles = StyleSheet.create({
  shell: { marginTop: 4 },
  body: { gap: 12 },
  request: { alignSelf: 'flex-end', marginBottom: 10 },
  card: { ...cardBase, marginTop: 8, padding: 16, gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
