/*
 * Gives comments made inside a widget's detail a place in the feed, as one row each under the
 * card. The rows come from the same pins as the overlay but from the `sheet` surface, and they
 * show only while the editor is open. A press opens the widget's detail with the key of that
 * comment.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { hasText } from '../comments/drafts';
import { previewComment } from '../comments/previewComment';
import { usePins } from '../comments/usePins';
import { TapButton } from '../TapButton';
import type { CardPinsProps } from './FeedPinLayer';
import { PinBadge } from './PinBadge';

/** Lists under a card the comments placed inside its detail, where the feed can't show their pins. */
export function InnerCommentsRows({ editor, widgetId, widgetTitle }: CardPinsProps) {
  const t = useT();
  const open = editor.ui.useSelector((ui) => ui.open);
  // Pins without text get no row. The number shown is the pin's own and not its place in this
  // list, so rows may read 1 and 3 when pin 2 is still blank.
  const pins = usePins(editor.comments, widgetId, 'sheet').filter(hasText);
  // Comes after all hooks, whose order must not change between renders. Returning null also keeps
  // the top margin of `rows` from leaving a gap under the card.
  if (!open || pins.length === 0) return null;
  // The preview is asked for with no limit on characters; `numberOfLines` cuts it to what fits, as
  // the row's width varies.
  return (
    <View style={styles.rows}>
      {pins.map(({ key, number, comment }) => (
        <TapButton
          key={key}
          testID={`dash-editor-inner-${key}`}
          label={t('dashEditor.openInside', { n: number, title: widgetTitle })}
          style={styles.row}
          onPress={() => editor.openDetail(widgetId, key)}
        >
          <PinBadge number={number} />
          <Private style={styles.comment}>
            <AppText numberOfLines={1} style={styles.commentText}>
              {previewComment(comment, Infinity)}
            </AppText>
          </Private>
          <AppText style={styles.where}>{t('dashEditor.insideWidget')}</AppText>
          <ChevronRightIcon size={14} color={chevronColor} />
        </TapButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: 8, gap: 6 },
  row: {
    ...cardBase,
    height: 36,
    borderRadius: radii.pill,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 9,
  },
  comment: { flex: 1 },
  commentText: { fontFamily: fonts.bodyMedium, fontSize: 13 },
  where: { fontSize: 12.5, color: colors.textTertiary },
});
