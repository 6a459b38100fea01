/*
 * Shows location names as small tags in one row, with a translated count for those beyond the
 * first two. Nothing is rendered for an empty list.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';

const SHOWN = 2;

/** The first two locations, and a count of the rest. */
export function LocationTags({ names }: { names: readonly string[] }) {
  const t = useT();
  if (names.length === 0) return null;
  // Zero or negative for up to two names, which hides the count; five names give 3.
  const others = names.length - SHOWN;
  // Tags are keyed by position, so two locations of the same name don't clash.
  return (
    <View {...PRIVATE_VIEW_PROPS} style={styles.row}>
      {names.slice(0, SHOWN).map((name, place) => (
        <AppText key={place} numberOfLines={1} style={[styles.tag, styles.name]}>
          {name}
        </AppText>
      ))}
      {others > 0 && (
        <AppText style={styles.tag}>{t('pulse.moreLocations', { count: others })}</AppText>
      )}
    </View>
  );
}

/**
 * Names may shrink and are cut to one line, while the count keeps its full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 12,
    lineHeight: 16,
    color: colors.textSecondary,
    flexShrink: 0,
  },
  name: { flexShrink: 1 },
});
