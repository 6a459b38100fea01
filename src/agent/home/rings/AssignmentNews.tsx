/*
 * Lists the assignments that need attention, each with a badge, a time and one line of text. A
 * broken assignment shows its reason and an exclamation mark even if it also has unread results;
 * the others show their unread count and last message. The block keeps no state: an assignment
 * leaves it when the data passed in no longer meets the filter.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentRow } from '../../kit/AgentRow';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { homeStyles, rowStyles } from '../../kit/rowStyles';
import {
  assignmentShortTitle,
  lastThreadMessage,
  unreadBadge,
} from '../../labels/assignmentLabels';
import { releaseTimeLabel } from '../../labels/timeLabels';

type Props = {
  assignments: readonly Assignment[];
  now: Date;
  onOpen: (assignment: Assignment) => void;
};

/** The assignments that have an unread result or can't check their data. */
export function AssignmentNews({ assignments, now, onOpen }: Props) {
  const t = useT();
  const timeOf = useLocalized(releaseTimeLabel);
  // An unread count alone isn't enough, because the row would have no text to show. A broken
  // assignment gets in without any message, as its reason fills that line.
  const news = assignments.filter(
    (one) => one.broken_reason || (one.unread && lastThreadMessage(one)),
  );
  // Without this the heading would stand over an empty block.
  if (news.length === 0) return null;

  return (
    <View testID="assignment-news">
      <AppText role="heading" style={homeStyles.section}>
        {t('agent.asgNewBlock')}
      </AppText>
      {news.map((assignment) => {
        const { id, broken_reason: reason, unread } = assignment;
        // Can be missing for a broken assignment that has no messages yet, hence the null time and
        // the optional text below.
        const last = lastThreadMessage(assignment);
        return (
          <AgentRow
            key={id}
            testID={`assignment-news-${id}`}
            onPress={() => onOpen(assignment)}
            avatar={<AssignmentAvatar assignment={assignment} />}
            time={timeOf(last?.at ?? null, now)}
            marker={
              <View
                testID={`assignment-news-badge-${id}`}
                style={[styles.badge, reason !== null && styles.broken]}
              >
                <AppText tabular allowFontScaling={false} style={styles.count}>
                  {reason ? '!' : unreadBadge(unread)}
                </AppText>
              </View>
            }
          >
            <AppText numberOfLines={1} style={rowStyles.title}>
              {assignmentShortTitle(assignment)}
            </AppText>
            <AppText numberOfLines={1} style={rowStyles.sub}>
              {reason ? t('agent.cantCheck', { reason }) : last?.text}
            </AppText>
          </AgentRow>
        );
      })}
    </View>
  );
}

/**
 * The radius is half the height, so a short count sits in a circle and a longer one stretches it
 * into a pill. The count ignores the system's font scale because the height is fixed at 20.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.brand,
  },
  broken: { backgroundColor: colors.bad },
  count: { fontFamily: fonts.bodySemi, fontSize: 12, color: colors.card },
});
