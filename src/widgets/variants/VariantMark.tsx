/*
 * Draws the small pill that marks a widget variant. `variantMark` chooses the kind from the
 * variant and its pending state: without a mark nothing is rendered, the director's pick gets a
 * pill with a logo, and the rest share a text pill coloured by whether the variant is current.
 */
import { StyleSheet, View } from 'react-native';
import type { WidgetVariant } from '@/api/dashboards/widgetVersions';
import { useT } from '@/i18n/translate';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { variantMark } from './variant';

/** The badge of a recommended or current variant. */
export function VariantMark({ variant, pending }: { variant: WidgetVariant; pending: boolean }) {
  const t = useT();
  const mark = variantMark(variant, pending);
  if (!mark) return null;
  if (mark === 'director') return <DirectorTag />;
  // Any other mark that reaches this point is worded as recommended, so a new kind needs its own
  // branch above.
  const isCurrent = mark === 'current';
  return (
    <View style={[styles.pill, isCurrent && styles.currentPill]}>
      <AppText numberOfLines={1} style={[styles.label, isCurrent && styles.currentLabel]}>
        {t(isCurrent ? 'editor.variantsCurrent' : 'editor.variantsRecommended')}
      </AppText>
    </View>
  );
}

function DirectorTag() {
  const label = useT()('editor.variantsDirectorPick');
  // `accessible` joins the logo and the text into one element, read out once by its label.
  return (
    <View accessible aria-label={label} style={styles.pill}>
      <PelmoraLogoMark size={14} />
      <AppText numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
    </View>
  );
}

/**
 * Both the pill and its label may shrink, so in a narrow row a long text is cut short on its one
 * line.
 */
const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: radii.pill,
    backgroundColor: colors.brandSoft,
  },
  currentPill: { backgroundColor: colors.okSoft },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 12, color: colors.brand },
  currentLabel: { color: colors.ok },
});
