/*
 * Draws one event as a timeline row: the time, a coloured dot with a joining line, then the title
 * and an optional subtitle. Texts and message id are derived from the item by the helpers in
 * events. Only an event with a message id gets a press handler, which passes that id up so the
 * question can be opened.
 */
import { StyleSheet, View } from 'react-native';
import type { ActivityItem } from '@/api/organisation/activity';
import { fmtTime24 } from '@/i18n/dates';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { RowButton } from '@/ui/lists/RowButton';
import { RowChevron } from '@/ui/lists/RowChevron';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { activityGroup, eventSubtitle, eventTitle, questionMessageId } from './events';
import { ACTIVITY_TONES } from './tones';

type Props = { item: ActivityItem; last: boolean; onOpenQuestion: (messageId: string) => void };

export function EventRow({ item, last, onOpenQuestion }: Props) {
  const title = useLocalized(eventTitle)(item);
  const subtitle = useLocalized(eventSubtitle)(item);
  // This one value decides both the press handler and the chevron, so the two can't disagree.
  const messageId = questionMessageId(item);
  // Tones are kept per group, so the kind is mapped to its group before the lookup.
  const { color } = ACTIVITY_TONES[activityGroup(item.kind)];

  return (
    <RowButton label={title} onPress={messageId ? () => onOpenQuestion(messageId) : undefined}>
      <View style={styles.row}>
        <AppText tabular variant="caption" style={styles.time}>
          {fmtTime24(item.occurred_at)}
        </AppText>
        <View style={styles.track}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          {!last && <View style={styles.line} />}
        </View>
        <Private style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          {subtitle ? <AppText variant="caption">{subtitle}</AppText> : null}
        </Private>
        {messageId ? <RowChevron /> : null}
      </View>
    </RowButton>
  );
}

/**
 * Time and title share a line height of 20, which keeps their first lines level. The space between
 * rows is the bottom padding of the texts, inside the row, so the line with flex 1 can stretch
 * through it towards the next dot.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  time: { minWidth: 40, lineHeight: 20 },
  track: { alignItems: 'center', paddingTop: 5, gap: 5 },
  dot: disc(10),
  line: { flex: 1, width: 2, backgroundColor: colors.line },
  texts: { flex: 1, paddingBottom: 14 },
  title: { fontSize: 15, lineHeight: 20 },
});
