import { StyleSheet, useWindowDimensions } from 'react-native';
import { balancedLines } from '../../../platform/display/balancedLines';
import { AppText } from '../../../ui/text/AppText';
import { fonts } from '../../../ui/tokens/fonts';

type Props = { centered?: boolean; children: string };

export function AuroraTitle({ centered = false, children }: Props) {
  const { width } = useWindowDimensions();
  const size = width < 360 ? 30 : 36;
  return (
    <AppText
      {...balancedLines}
      role="heading"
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
