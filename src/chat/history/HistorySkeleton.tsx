/*
 * Draws nine placeholder rows, with titles of uneven length, inside a shell labelled as loading.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';

/**
 * Percentages of the text column. Each one is also its row's React key, so no value may occur
 * twice.
 */
const TITLE_WIDTHS = [72, 58, 84, 66, 49, 78, 62, 70, 54];

export function HistorySkeleton() {
  const t = useT();
  return (
    <SkeletonShell label={t('chat.historyLoading')}>
      {TITLE_WIDTHS.map((width, index) => (
        <View key={width} style={styles.row}>
          <View style={styles.texts}>
            <Skeleton width={`${width}%`} height={14} borderRadius={7} />
            <Skeleton width={56} height={10} borderRadius={5} />
          </View>
          {index === 0 && <Skeleton width={44} height={18} />}
        </View>
      ))}
    </SkeletonShell>
  );
}

/**
 * `texts` takes the width that is left, so the first title's 72% is measured on a narrower column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 15 },
  texts: { flex: 1, gap: 8 },
});
