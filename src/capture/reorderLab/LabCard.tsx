/*
 * Draws one sample card for the reorder lab from the item it is given: three texts above a bar
 * chart. The dark flag switches the text and bar colours here and the background through the
 * styles.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { SampleBars } from '../SampleBars';

export type LabItem = {
  id: string;
  title: string;
  value: string;
  caption: string;
  bars: number[];
  dark?: boolean;
};

/**
 * Counted from zero, so the fourth bar gets the accent: in 38, 72, 54, 90 it is the 90. With fewer
 * than four bars none would.
 */
const ACCENT_BAR = 3;

/** Stands in for a live widget. */
export function LabCard({ item: { title, value, caption, bars, dark } }: { item: LabItem }) {
  const color = dark ? '#FFFFFF' : colors.text;
  const barColor = dark ? '#7597F3' : '#C9D3FF';
  return (
    <View style={[styles.card, dark && styles.dark]}>
      <AppText style={[styles.title, { color }]}>{title}</AppText>
      <AppText style={[styles.value, { color }]}>{value}</AppText>
      <AppText style={[styles.caption, dark && styles.darkCaption]}>{caption}</AppText>
      <SampleBars
        heights={bars}
        color={(index) => (index === ACCENT_BAR ? '#3952F4' : barColor)}
        radius={5}
        style={styles.chart}
      />
    </View>
  );
}

/**
 * The dark style is applied after card, so its minimum height of 270 replaces 224 while the
 * padding, radius and border stay.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 224,
    padding: 24,
    overflow: 'hidden',
    borderRadius: 28,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  dark: { minHeight: 270, backgroundImage: 'linear-gradient(to bottom, #24366E, #111936)' },
  title: { fontFamily: fonts.bodySemi, fontSize: 19 },
  value: { marginTop: 22, fontFamily: fonts.bodyBold, fontSize: 42 },
  caption: { marginTop: 2, color: colors.textSecondary },
  darkCaption: { color: '#AEB9D8' },
  chart: { height: 92, marginTop: 20, gap: 10 },
});
