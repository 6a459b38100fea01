/*
 * Holds the props and text styles shared by the chart drawings, which receive values raw and leave
 * units and locale to `format`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { ChartPoint } from './chartGeometry';

export type DrawingProps = { points: readonly ChartPoint[]; format: (value: number) => string };

export const chartStyles = StyleSheet.create({
  label: { flexShrink: 1, fontSize: 13, color: colors.textSecondary },
  value: { fontFamily: fonts.bodyMedium, fontSize: 13, fontVariant: ['tabular-nums'] },
  twoColumns: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
