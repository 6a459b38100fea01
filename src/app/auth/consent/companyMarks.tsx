/*
 * Draws a letter in a square box as a company's mark. Both exported marks only choose the letter
 * and hand their look to Initial, which does the sizing.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

type Props = { size?: number; color?: string };

/** We don't ship the companies' logos; their initials stand in. */
export const AnthropicMark = (look: Props) => <Initial letter="A" {...look} />;
export const OpenAIMark = (look: Props) => <Initial letter="O" {...look} />;

/**
 * Everything scales with size: 22 gives a box and line height of 22 and a letter of 18.92. It is
 * hidden from screen readers, so the caller must show the name as text.
 */
function Initial({ letter, size = 24, color = colors.text }: Props & { letter: string }) {
  const look = { color, fontSize: size * 0.86, lineHeight: size };
  return (
    <View aria-hidden style={[styles.mark, { width: size, height: size }]}>
      <AppText style={[styles.letter, look]}>{letter}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: fonts.bodyBold, textAlign: 'center' },
});
