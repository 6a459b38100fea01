import { StyleSheet, useWindowDimensions } from 'react-native';
import { balancedLines } from '@/platform/display/balancedLines';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { SIDE } from './LockupPage';

/** The width of the longest run that a title can't wrap, "в организацию". */
const LONGEST_LINE_EMS = 9.8;

type Props = { centered?: boolean; children: string };

export function AuroraTitle({ centered = false, children }: Props) {
  const { width } = useWindowDimensions();
  const size = Math.min(36, Math.floor((width - 2 * SIDE) / LONGEST_LINE_EMS));
  return (
    <AppText
      {...balancedLines}
      role="heading"
      // As large as the width allows: any larger, and it breaks inside a word.
      allowFontScaling={false}
      style={[
        balancedLines.style,
        styles.title,
        { fontSize: size, lineHeight: Math.round(size * 1.2), letterSpacing: -0.035 * size },
        centered && styles.centered,
      ]}
    >
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: fonts.displayMedium, color: '#FFFFFF' },
  centered: { textAlign: 'center' },
});
