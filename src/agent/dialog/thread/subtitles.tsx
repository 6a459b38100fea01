/*
 * Draws the line under a thread's title. It is a spinner with text while the thread is being
 * built, otherwise the assignment's subtitle, followed by a head count if the assignment is
 * shared.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { PeopleIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { agentHeaderStyles } from '../../kit/AgentHeader';
import { threadSubtitle } from '../../labels/assignmentLabels';
import { assignmentPeople, isSharedAssignment } from '../../labels/sharing';

/**
 * The text shrinks and is cut to one line, so a long one doesn't push the spinner out.
 */
export function BusySubtitle({ text }: { text: string }) {
  return (
    <View style={[styles.row, styles.busy]}>
      <RainbowSpinner size={12} />
      <AppText numberOfLines={1} style={[agentHeaderStyles.subtitle, styles.shrinks, styles.brand]}>
        {text}
      </AppText>
    </View>
  );
}

export function ThreadSubtitle({ assignment }: { assignment: Assignment }) {
  const t = useT();
  const text = useLocalized(threadSubtitle)(assignment);
  // A null subtitle is the label function's sign for building, so the test is against null and not
  // for an empty text.
  if (text === null) return <BusySubtitle text={t('agent.threadBuilding')} />;

  const line = (
    <AppText numberOfLines={1} style={[agentHeaderStyles.subtitle, styles.shrinks]}>
      {text}
    </AppText>
  );
  // An assignment that isn't shared needs no wrapper, and its plain text is read out as it is.
  if (!isSharedAssignment(assignment)) return line;
  const n = assignmentPeople(assignment).length;
  // Screen readers get one element with the full sentence instead of a dot, an icon and a bare
  // number. The non-breaking spaces make the gaps, as this row style has none.
  return (
    <View
      accessible
      aria-label={`${text}, ${t('agent.sharedCountA11y', { n })}`}
      style={styles.row}
    >
      {line}
      <AppText style={agentHeaderStyles.subtitle}>{'\u00A0·\u00A0'}</AppText>
      <PeopleIcon size={14} color={colors.textTertiary} />
      <AppText style={agentHeaderStyles.subtitle}>{`\u00A0${n}`}</AppText>
    </View>
  );
}

/**
 * Only the main text shrinks, so the people count stays visible beside a long subtitle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  busy: { gap: 6 },
  shrinks: { flexShrink: 1 },
  brand: { color: colors.brand },
});
