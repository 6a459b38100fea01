import { StyleSheet, View } from 'react-native';
import { easeOut } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { centered, HAIRLINE_RING } from './canvas';
import { Glyph } from './Glyph';
import { T, Typed } from './texts';

const INPUT_LINE = 25;

/** How far the second line has opened: it takes the three characters after the text wraps. */
export function secondLine(typedCharacters: number, wrapPoint: number): number {
  return easeOut((typedCharacters - wrapPoint + 0.5) / 3);
}

type Props = {
  text: string;
  /** The share of `text` that is typed; at 0 the bar shows its placeholder and can't send. */
  typed: number;
  placeholder: string;
  /** From 0 to 1 and back while the send button is pressed. */
  press: number;
  /** Fractional while the bar grows. */
  lines: number;
};

/** The app's message bar. */
export function InputBar({ text, typed, placeholder, press, lines }: Props) {
  const textHeight = INPUT_LINE * lines;
  const height = Math.max(40, textHeight + 12);
  const send = {
    backgroundColor: typed > 0 ? colors.brand : '#C9CEE3',
    transform: [{ scale: 1 - 0.1 * press }],
  };
  return (
    <View style={styles.bar}>
      <View style={styles.clip}>
        <Glyph name="clip" color={colors.textTertiary} />
      </View>
      <View style={[styles.area, { height }]}>
        <View style={[styles.text, { top: (height - textHeight) / 2, height: textHeight }]}>
          <View style={styles.unclipped}>
            {typed > 0 ? (
              <Typed text={text} p={typed} size={17} lineHeight={INPUT_LINE} />
            ) : (
              <T size={17} lineHeight={INPUT_LINE} color={colors.textTertiary}>
                {placeholder}
              </T>
            )}
          </View>
        </View>
      </View>
      <View style={[disc(40), centered, send]}>
        <Glyph name="up" size={20} color="#fff" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 54,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 10,
    padding: 8,
    paddingLeft: 14,
    borderRadius: 28,
    backgroundColor: '#fff',
    boxShadow: `0 10px 28px -10px rgba(18,23,43,0.22), ${HAIRLINE_RING}`,
  },
  clip: { height: 40, justifyContent: 'center' },
  area: { flex: 1 },
  text: { overflow: 'hidden' },
  // Room for both lines from the start: Android drops the lines that don't fit a text's own box.
  unclipped: { height: 2 * INPUT_LINE },
});
