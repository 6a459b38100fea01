/*
 * Lists recent dialogs and assignments in one box, each row with an avatar, a title, an unread dot
 * and a time. The order and the number of rows are taken as given, and a tap returns the whole
 * entry, so the host can open it by its kind.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { AssignmentAvatar } from '../kit/AssignmentAvatar';
import { ChatAvatar } from '../kit/dialogAvatars';
import { homeStyles, rowStyles } from '../kit/rowStyles';
import { dialogTitle } from '../labels/dialogLabels';
import { dialogTimeLabel } from '../labels/timeLabels';
import type { RecentEntry } from './recentEntries';

type Props = { entries: readonly RecentEntry[]; onOpen: (entry: RecentEntry) => void };

export function RecentList({ entries, onOpen }: Props) {
  const t = useT();
  // One value of now is shared by the rows, so their time labels are worked out against the same
  // moment.
  const now = useMinute();
  const titleOf = useLocalized(dialogTitle);
  const timeOf = useLocalized(dialogTimeLabel);
  return (
    <Private>
      <AppText style={homeStyles.group}>{t('agent.recentTitle')}</AppText>
      <View style={homeStyles.box}>
        {entries.map((entry, index) => {
          // A dialog's title is derived by dialogTitle, while an assignment carries its own. The
          // result serves as both the visible text and the spoken label.
          const title = entry.kind === 'dialog' ? titleOf(entry.dialog) : entry.assignment.title;
          // The kind is part of the key because a dialog and an assignment could have the same id.
          // The divider goes above each row but the first, so the box has no line at its top edge.
          return (
            <TapTarget
              key={`${entry.kind}:${entry.id}`}
              aria-label={title}
              onPress={() => onOpen(entry)}
              style={[styles.row, index > 0 && homeStyles.divided]}
            >
              {entry.kind === 'dialog' ? (
                <ChatAvatar size={30} />
              ) : (
                <AssignmentAvatar plain assignment={entry.assignment} size={30} />
              )}
              <AppText variant="bodyMedium" numberOfLines={1} style={styles.title}>
                {title}
              </AppText>
              {entry.unread && <View style={rowStyles.dot} />}
              <AppText style={rowStyles.time}>{timeOf(entry.at, now)}</AppText>
            </TapTarget>
          );
        })}
      </View>
    </Private>
  );
}

/**
 * The title takes the space left over and is cut to one line, which keeps the dot and the time at
 * the right end.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
  },
  title: { flex: 1 },
});
