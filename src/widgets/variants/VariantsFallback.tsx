/*
 * Stands in for the carousel when there is no variant to page through. The error is tested first,
 * then loaded data, and what remains is the loading state, drawn as a skeleton whose second block
 * takes the caller's preview height.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import type { WidgetVariants } from './useWidgetVariants';

type Props = { variants: WidgetVariants; previewHeight: number };

/** Why there is nothing to choose from: the list failed, is loading, or the choice is closed. */
export function VariantsFallback({ variants, previewHeight }: Props) {
  const t = useT();
  // Tested before the data, so a failed load offers a retry even when data is set as well.
  if (variants.error) {
    return (
      <RetryBanner
        message={t('editor.variantsLoadError')}
        actionLabel={t('dash.retry')}
        onPress={variants.reload}
      />
    );
  }
  // Loaded data only gets here when the screen found no open choice or no variant in it.
  if (variants.data) return <VariantsHint>{t('editor.variantsClosed')}</VariantsHint>;
  return (
    <SkeletonShell label={t('editor.historyPreviewLoading')} bodyStyle={styles.skeleton}>
      <Skeleton width="85%" height={18} />
      <Skeleton width="100%" height={previewHeight} />
    </SkeletonShell>
  );
}

export function VariantsHint({ children }: { children: string }) {
  return <AppText style={styles.hint}>{children}</AppText>;
}

const styles = StyleSheet.create({
  skeleton: { gap: 14 },
  hint: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
});
