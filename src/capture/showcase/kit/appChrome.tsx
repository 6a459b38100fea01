/*
 * Draws what app screens share near the top: a header with a round button on each side, and a
 * period switch. Both only picture controls: neither accepts a press handler, and the switch takes
 * no selected period.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { sc } from '../text/sc';
import { band, centered, row, TOP } from './canvas';
import { RoundBtn, type GlyphName } from './Glyph';
import { T } from './texts';

/**
 * Starts 4 below the status area, at 59 + 4 = 63, and ends at 107.
 */
export const headerRow = { ...band(TOP + 4), height: 44 };

type HeaderProps = { left: GlyphName; title: string; sub: string; right: GlyphName };

export function ScreenHeader({ left, title, sub, right }: HeaderProps) {
  return (
    <View style={[headerRow, row(12)]}>
      <RoundBtn icon={left} />
      <View style={styles.fill}>
        <T font="semi" size={17}>
          {title}
        </T>
        <T size={12.5} color={colors.textTertiary}>
          {sub}
        </T>
      </View>
      <RoundBtn icon={right} />
    </View>
  );
}

const PERIODS = ['День', 'Неделя', 'Месяц'] as const;

/** The period switch, always on the day. */
export function PeriodSwitch({ top, height = 42 }: { top: number; height?: number }) {
  // The untranslated label serves as the key and the selection goes by index, so the text that sc
  // returns affects only what is drawn.
  return (
    <View style={[band(top), styles.track, { height }]}>
      {PERIODS.map((period, index) => (
        <View key={period} style={[styles.segment, index === 0 && styles.selected]}>
          <T font="semi" size={15} color={index === 0 ? colors.text : colors.textSecondary}>
            {sc(period)}
          </T>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  track: {
    flexDirection: 'row',
    padding: 3,
    borderRadius: 100,
    backgroundColor: 'rgba(118,124,150,0.14)',
  },
  segment: { ...centered, flex: 1, borderRadius: 100 },
  selected: { backgroundColor: '#fff', boxShadow: '0 2px 6px rgba(18,23,43,0.1)' },
});
