/*
 * Provides what a preview area shows when it has no widget to render: a loading skeleton, a
 * failure with a retry, or a note that this side has no widget. The three share one frame with the
 * same minimum height and margins, so that swapping one for another moves the layout little.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { IconTile } from '@/ui/icons/IconTile';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

/**
 * A minimum and not a fixed height: longer text can still make the frame grow.
 */
export const PREVIEW_HEIGHT = 210;

/**
 * The values double as React keys, so they must stay distinct. The tallest, 118, equals the height
 * of the bars row; a larger one would overflow it.
 */
const BAR_HEIGHTS = [55, 85, 65, 100, 78, 118, 92];

export function PreviewLoading() {
  const t = useT();
  return (
    <View style={styles.loading}>
      <Skeleton width="30%" height={10} />
      <Skeleton width="50%" height={24} />
      <View style={styles.bars}>
        {BAR_HEIGHTS.map((height) => (
          <Skeleton key={height} width="10%" height={height} />
        ))}
      </View>
      <View style={styles.waiting}>
        <RainbowSpinner size={20} />
        <AppText variant="caption">{t('editor.historyPreviewLoading')}</AppText>
      </View>
    </View>
  );
}

export function PreviewError({ onRetry }: { onRetry: () => void }) {
  const t = useT();
  return (
    <FailedBlock text={t('editor.historyPreviewError')} onRetry={onRetry} style={styles.box} />
  );
}

/**
 * The const assertion keeps the texts as literal keys, which the translate function can check,
 * instead of plain strings.
 */
const MISSING = {
  absent: { symbol: '+', title: 'editor.historyNewWidget', text: 'editor.historyBeforeAbsent' },
  archived: {
    symbol: '−',
    title: 'editor.historyActionArchived',
    text: 'editor.historyAfterArchived',
  },
} as const;

/** A side on which there is no widget to show. */
export function PreviewMissing({ state }: { state: string }) {
  const t = useT();
  // The state is an open string, so only the two known values may index the table. For any other
  // one the symbol and title are left out and just the text about an unavailable comparison is
  // shown.
  const known = state === 'absent' || state === 'archived' ? MISSING[state] : null;
  return (
    <View style={styles.box}>
      {known && (
        <>
          <IconTile size={36} radius={12}>
            <AppText style={styles.symbol}>{known.symbol}</AppText>
          </IconTile>
          <AppText variant="bodyMedium">{t(known.title)}</AppText>
        </>
      )}
      <AppText style={styles.text}>
        {t(known?.text ?? 'editor.historyComparisonUnavailable')}
      </AppText>
    </View>
  );
}

/**
 * Spread into box and used unchanged for loading, so the skeleton stays stretched to the left
 * while the other states are centred.
 */
const frame = {
  minHeight: PREVIEW_HEIGHT,
  marginHorizontal: 12,
  paddingHorizontal: 16,
  paddingVertical: 16,
  gap: 10,
  borderRadius: 18,
  backgroundColor: colors.bg,
};

const styles = StyleSheet.create({
  loading: frame,
  box: { ...frame, flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  bars: {
    height: 118,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  waiting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  symbol: { fontSize: 22, color: colors.brand },
  text: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.textSecondary },
});
