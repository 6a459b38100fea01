/*
 * Draws one session as a card whose head gives the time range, a summary and a badge per kind of
 * activity, and whose body lists the events. The parent owns the open state: the head reports the
 * session's id with its current state, and the parent answers with a new open value. Head and
 * badges describe the whole session, while the body follows the filter through visible, so the two
 * may show different numbers.
 */
import { StyleSheet, View } from 'react-native';
import type { ActivityItem } from '@/api/organisation/activity';
import { fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { TapTarget } from '@/ui/controls/TapTarget';
import { ChatBubbleIcon, DocumentIcon, EyeIcon, PeopleIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { EventRow } from './EventRow';
import type { ActivitySession } from './sessions';
import { ACTIVITY_TONES } from './tones';

/**
 * Fixes the order of the badges, whatever order the counts come in. The const assertion keeps the
 * group names as literals, so they can index both the counts and ACTIVITY_TONES without a cast.
 */
const SESSION_BADGE_ORDER = [
  ['dashboards', EyeIcon],
  ['chat', ChatBubbleIcon],
  ['reports', DocumentIcon],
  ['team', PeopleIcon],
] as const;

type Props = {
  /** `visible` holds the events that pass the filter; the rest describes the whole session. */
  session: ActivitySession & { visible: ActivityItem[] };
  open: boolean;
  /**
   * Receives the state before the tap, not the wanted one; the parent does the inversion.
   */
  onToggle: (id: string, open: boolean) => void;
  onOpenQuestion: (messageId: string) => void;
};

export function SessionCard({ session, open, onToggle, onOpenQuestion }: Props) {
  const t = useT();
  const { id, start, end, minutes, live, eventCount, counts, visible } = session;
  // Gives the text for now in a live session, the end time in a finished one that lasted, and
  // false for 0 minutes. The false is filtered out before the join, so a start of 14:05 then reads
  // "14:05" with no dash after it.
  const until = live ? t('act.session.now') : minutes > 0 && fmtTime24(end);
  // Used only if eventCount is above 0; otherwise the text for a mere opening of the app is shown,
  // even when the session has minutes.
  const summary = t(minutes > 0 ? 'act.session.sub' : 'act.session.subShort', {
    n: eventCount,
    min: minutes,
  });

  // Event rows are mounted only while the card is open. The last one is judged by its place in
  // visible, not in the full items, so the timeline ends at the last row drawn even when the
  // filter hides later events.
  return (
    <View style={styles.card}>
      <TapTarget aria-expanded={open} onPress={() => onToggle(id, open)} style={styles.head}>
        <View style={styles.texts}>
          <AppText tabular style={styles.range}>
            {[fmtTime24(start), until].filter(Boolean).join(' – ')}
          </AppText>
          <AppText variant="caption">
            {eventCount > 0 ? summary : t('act.session.onlyOpen')}
          </AppText>
        </View>
        <SessionBadges counts={counts} />
        <DisclosureChevron open={open} />
      </TapTarget>
      {open && (
        <View style={styles.events}>
          {visible.map((item, index) => (
            <EventRow
              key={item.id}
              item={item}
              last={index === visible.length - 1}
              onOpenQuestion={onOpenQuestion}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * A group whose count is 0 or absent gets no badge, so a session of mere openings shows none.
 */
function SessionBadges({ counts }: Pick<ActivitySession, 'counts'>) {
  return (
    <View style={styles.badges}>
      {SESSION_BADGE_ORDER.filter(([group]) => counts[group]).map(([group, Icon]) => {
        const { color, soft } = ACTIVITY_TONES[group];
        return (
          <View key={group} style={[styles.badge, { backgroundColor: soft }]}>
            <Icon size={14} color={color} />
            <AppText style={[styles.count, { color }]}>{counts[group]}</AppText>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The texts grow but don't shrink, while the badges may shrink and wrap. In a narrow head the
 * badges therefore break into more lines, aligned to the right, and the time range keeps its
 * width.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, marginBottom: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 14 },
  texts: { flexGrow: 1, gap: 2 },
  range: { fontFamily: fonts.bodySemi, fontSize: 16 },
  badges: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 4,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 24,
    paddingHorizontal: 7,
    borderRadius: 12,
  },
  count: { fontFamily: fonts.bodySemi, fontSize: 13 },
  events: {
    paddingHorizontal: 14,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
});
