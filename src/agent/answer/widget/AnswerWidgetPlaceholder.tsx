/*
 * Draws the card that stands in for a widget until its page is ready. The label joins both texts,
 * so a title "Loading" with the caption "Sales" is labelled "Loading. Sales", and without a
 * caption the title stands alone.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';

/**
 * The island takes this height too until its page reports one, so the card fills it exactly.
 */
export const PLACEHOLDER_HEIGHT = 178;

export function AnswerWidgetPlaceholder({ caption }: { caption: string | null }) {
  const title = useT()('agent.widgetLoading');
  return (
    <SkeletonShell label={caption ? `${title}. ${caption}` : title} bodyStyle={styles.card}>
      <RainbowSpinner size={22} />
      <AppText variant="bodyMedium">{title}</AppText>
      {caption ? (
        <AppText variant="caption" numberOfLines={2} style={styles.caption}>
          {caption}
        </AppText>
      ) : null}
    </SkeletonShell>
  );
}

const styles = StyleSheet.create({
  card: {
    height: PLACEHOLDER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 24,
    borderRadius: radii.control,
    backgroundColor: colors.bg,
  },
  caption: { textAlign: 'center' },
});
