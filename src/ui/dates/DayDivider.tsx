/*
 * Draws a small pill, centred in its parent, that carries a day label between messages.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { radii } from '../tokens/shape';

/** A day label above a message; renders nothing without a label. */
export function DayDivider({ label, testID }: { label?: string | null; testID?: string }) {
  // An empty string counts as no label too; without this check it would leave a blank pill, as the
  // padding and border take up space of their own.
  if (!label) return null;
  return (
    <View testID={testID} style={styles.pill}>
      <AppText style={styles.label}>{label}</AppText>
    </View>
  );
}

/**
 * The larger margin on top sets the pill nearer to the message below it, the one its day belongs
 * to.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginTop: 18,
    marginBottom: 2,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radii.pill,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  label: {
    fontFamily: fonts.bodyMedium,
    fontSize: 12.5,
    lineHeight: 17,
    color: colors.textSecondary,
  },
});
