/*
 * Draws one sent pin comment as a pill: the pin's number, the comment cut to a short single line,
 * and the widget's title. previewComment shortens the text first and numberOfLines cuts what still
 * doesn't fit, so a long comment can't push past the pill's fixed height.
 */
import { StyleSheet } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { previewComment } from '../comments/previewComment';
import { PinBadge } from '../pins/PinBadge';

type Props = { number: number; text: string; widgetTitle: string };

/** A pin comment that went with a request. */
export function CommentChip({ number, text, widgetTitle }: Props) {
  return (
    <Private style={styles.chip}>
      <PinBadge number={number} />
      <AppText numberOfLines={1} style={styles.text}>
        {previewComment(text)}
      </AppText>
      <AppText numberOfLines={1} style={styles.widget}>
        {widgetTitle}
      </AppText>
    </Private>
  );
}

/**
 * The comment may shrink but the widget title doesn't, so in a narrow chat the comment gives way
 * first.
 */
const styles = StyleSheet.create({
  chip: {
    ...cardBase,
    maxWidth: '100%',
    height: 32,
    borderRadius: radii.pill,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingLeft: 5,
    paddingRight: 11,
  },
  text: {
    flexShrink: 1,
    maxWidth: 190,
    fontFamily: fonts.bodyMedium,
    fontSize: 13,
    lineHeight: 17,
  },
  widget: { maxWidth: 96, fontSize: 11.5, color: colors.textTertiary },
});
