/*
 * Holds what the country and city pages share: row measures, paddings, styles and the content of
 * an empty list. `NoRows` turns a load status into a skeleton, a "nothing found" message or a
 * failure with a retry, so the pages just pass their status on.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { colors } from '@/ui/tokens/colors';
import { ListMessage } from '../layout/ListMessage';

/**
 * Country rows take both their height and their computed list offsets from this, so changing it
 * here keeps the two in step.
 */
export const ROW_HEIGHT = 52;
export const PICKER_PADDING = 20;

/**
 * Percentages of the row. Each also serves as the React key of its skeleton row, so no two may be
 * equal.
 */
const NAME_WIDTHS = [46, 62, 38, 54, 70, 42, 58, 50];
/**
 * Used in a cycle of four, so the fifth row gets 28 again. Another length also needs a change to
 * the `% 4` below.
 */
const REGION_WIDTHS = [28, 34, 24, 30];

/**
 * An inset of 34 gives 50, and no inset gives 32.
 */
export function useListBottomPadding(): number {
  return Math.max(useSafeAreaInsets().bottom, 16) + 16;
}

/**
 * With `flag` a row imitates a country, a flag beside one bar; without it a place, with a second
 * bar for the region.
 */
export function RowsSkeleton({ flag = false }: { flag?: boolean }) {
  const t = useT();
  return (
    <SkeletonShell label={t('common.loading')}>
      {NAME_WIDTHS.map((width, index) => (
        <View key={width} style={[pickerStyles.row, { height: ROW_HEIGHT }]}>
          {flag && <Skeleton width={26} height={20} borderRadius={5} />}
          <View style={styles.bars}>
            <Skeleton width={`${width}%`} height={14} borderRadius={6} />
            {!flag && (
              <Skeleton width={`${REGION_WIDTHS[index % 4] ?? 0}%`} height={10} borderRadius={5} />
            )}
          </View>
        </View>
      ))}
    </SkeletonShell>
  );
}

type EmptyProps = {
  status: 'loading' | 'ready' | 'error';
  flag?: boolean;
  hint: string;
  onRetry: () => void;
};

/** Stands in for a list that has no rows. */
export function NoRows({ status, flag, hint, onRetry }: EmptyProps) {
  const t = useT();
  if (status === 'loading') return <RowsSkeleton flag={flag} />;
  if (status === 'ready') return <ListMessage title={t('dm.nothingFound')} hint={hint} />;
  return (
    <FailedBlock
      text={t('mng.geo.loadError')}
      hint={t('mng.geo.loadErrorHint')}
      onRetry={onRetry}
    />
  );
}

export const pickerStyles = StyleSheet.create({
  fill: { flex: 1 },
  header: { gap: 10, paddingHorizontal: PICKER_PADDING, paddingTop: 12, paddingBottom: 6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  pressed: { opacity: 0.6 },
});

const styles = StyleSheet.create({ bars: { flex: 1, gap: 6 } });
