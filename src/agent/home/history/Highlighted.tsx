/*
 * Renders a text on one line and tints the odd pieces that splitAtMatches returns. "abcab" with
 * the query "b" gives "a", "b", "ca", "b" and "", so pieces 1 and 3 are tinted; a blank query
 * leaves one plain piece.
 */
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { splitAtMatches } from './search';

type Props = { text: string; query?: string; style: StyleProp<TextStyle> };

/** One line with every match of the query marked. */
export function Highlighted({ text, query = '', style }: Props) {
  return (
    <AppText numberOfLines={1} style={style}>
      {splitAtMatches(text, query).map((piece, index) =>
        index % 2 ? (
          <Text key={index} style={styles.match}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </AppText>
  );
}

const styles = StyleSheet.create({
  match: { borderRadius: 4, backgroundColor: withAlpha(colors.brand, 0.14), color: colors.text },
});
