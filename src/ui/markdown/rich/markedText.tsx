import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { colors } from '../../tokens/colors';
import { splitMarks } from '../reading/marks';

/** The colour in which a marked passage stands out from text of the given colour. */
export type HighlightColor = (color: string) => string;

/** A text whose marks are coloured, or the text as it is where nothing is to be highlighted. */
export function marked(
  text: string,
  highlight: HighlightColor | undefined,
  color: string = colors.text,
): ReactNode {
  if (!highlight || !text.includes('==')) return text;
  return splitMarks(text).map((segment, index) =>
    segment.mark ? (
      <Text key={index} style={{ color: highlight(color) }}>
        {segment.text}
      </Text>
    ) : (
      segment.text
    ),
  );
}
