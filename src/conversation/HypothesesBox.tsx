/*
 * Lists an answer's hypotheses in a tinted box, each with its basis where there is one, between a
 * title and a closing note. The title and note are drawn for an empty list too, so the caller
 * decides whether the box appears.
 */
import { StyleSheet, View } from 'react-native';
import type { AnswerHypothesis } from '@/api/assistant/answer';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';

type Props = { title: string; items: readonly AnswerHypothesis[]; note: string; testID?: string };

export function HypothesesBox({ title, items, note, testID }: Props) {
  // Items carry no id, hence the index as key. An empty `basis` gives null, not a bare string
  // inside a View.
  return (
    <View testID={testID} style={styles.box}>
      <AppText style={styles.title}>{title}</AppText>
      {items.map(({ text, basis }, index) => (
        <View key={index} style={styles.item}>
          <AppText style={styles.text}>{text}</AppText>
          {basis ? <AppText variant="caption">{basis}</AppText> : null}
        </View>
      ))}
      <AppText variant="caption" style={styles.note}>
        {note}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 14, borderRadius: radii.control, backgroundColor: pressedFill },
  title: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textSecondary },
  item: { gap: 3 },
  text: { lineHeight: 21 },
  note: { color: colors.textSecondary },
});
