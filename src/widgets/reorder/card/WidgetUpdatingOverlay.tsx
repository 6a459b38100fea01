/*
 * Lays a faint brand-coloured veil over a card, with a shimmer, a border and a small pill in the
 * top right corner that says the widget is updating. It keeps no state, so the parent decides when
 * it is mounted.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { BuildingShimmer } from '@/ui/motion/BuildingShimmer';
import { BuildingSpinner } from '@/ui/motion/BuildingSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill, radii } from '@/ui/tokens/shape';

/** Covers a card while its widget is being rebuilt. */
export function WidgetUpdatingOverlay({ title }: { title: string }) {
  const t = useT();
  // The pill is one accessible element whose label names the widget by its title. Its visible text
  // is hidden from screen readers, or the message could be read twice.
  return (
    <View testID="widget-updating-overlay" style={styles.card}>
      <BuildingShimmer />
      <View style={styles.ring} />
      <View
        accessible
        role="status"
        aria-label={t('dash.widgetUpdatingA11y', { title })}
        style={styles.pill}
      >
        <BuildingSpinner size={12} />
        <AppText aria-hidden style={styles.text}>
          {t('dash.widgetUpdating')}
        </AppText>
      </View>
    </View>
  );
}

const { brand } = colors;

/**
 * The card style clips the shimmer to the rounded corners and takes no pointer events itself. The
 * ring is rendered after the shimmer, so its border stays visible on top.
 */
const styles = StyleSheet.create({
  card: {
    ...absoluteFill,
    borderRadius: radii.card,
    overflow: 'hidden',
    backgroundColor: withAlpha(brand, 0.045),
    pointerEvents: 'none',
  },
  ring: {
    ...absoluteFill,
    borderRadius: radii.card,
    borderWidth: 1.5,
    borderColor: withAlpha(brand, 0.32),
  },
  pill: {
    position: 'absolute',
    top: 10,
    right: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: radii.pill,
    borderWidth: 1,
    borderColor: withAlpha(brand, 0.18),
    backgroundColor: withAlpha(colors.card, 0.94),
  },
  text: { fontFamily: fonts.bodySemi, fontSize: 12, color: brand },
});
