/*
 * Draws the cards that explain an assignment: a pause notice, a short description and the full
 * condition. The notice and the full condition return null when they have nothing to add, so the
 * page can place them without tests of its own. The notice and the description pass the current
 * time to their label helpers, while the full condition is split into paragraphs and put in a
 * clamped block.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { WarnIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';
import { activePauseUntil, pausedLabel } from '../../labels/pause';
import { isMyUserId, isSharedAssignment, lastAuthoredChange } from '../../labels/sharing';
import { whenLabel } from '../../labels/timeLabels';
import { assignmentStyles as shared } from '../assignmentStyles';
import { paragraphsOf } from '../change/paragraphsOf';
import { ClampedBlock } from './ClampedBlock';

/** "How it works" says all there is to say about a shorter condition. */
const LONG_CONDITION = 400;

type Props = { assignment: Assignment };

export function PauseNote({ assignment }: Props) {
  const t = useT();
  const now = useMinute();
  // Worked out before the early return because hooks must run in the same order on each render,
  // shown or not.
  const title = useLocalized(pausedLabel)(assignment, now);
  const reason = assignment.paused_reason?.trim();
  // Being paused isn't enough: there must also be a reason or an active end to the pause. A reason
  // of spaces alone is trimmed away and counts as none.
  if (assignment.status !== 'paused' || !(reason || activePauseUntil(assignment, now))) return null;
  // A stated reason takes the place of the general note about the end of the pause.
  return (
    <View style={styles.pause}>
      <WarnIcon size={20} color={colors.warn} />
      <Private style={shared.grow}>
        <AppText style={shared.strong}>{title}</AppText>
        <AppText style={shared.muted}>{reason || t('agent.pausedUntilNote')}</AppText>
      </Private>
    </View>
  );
}

export function HowItWorks({ assignment }: Props) {
  const t = useT();
  const now = useMinute();
  // The line about the last change is for shared assignments; for others `change` is null and the
  // line is left out.
  const change = isSharedAssignment(assignment) ? lastAuthoredChange(assignment) : null;
  // The hook has to run even without a change, so null stands in for the time. The label is
  // lower-cased because it is set inside a longer sentence.
  const when = useLocalized(whenLabel)(change?.at ?? null, now).toLowerCase();
  return (
    <Private style={shared.card}>
      <AppText style={shared.title}>{t('agent.asgHow')}</AppText>
      <AppText style={shared.body}>{assignment.card.what}</AppText>
      {change?.by && (
        <AppText style={shared.caption}>
          {t('agent.sharedChangedBy', {
            name: isMyUserId(assignment, change.by.user_id) ? t('agent.sharedYou') : change.by.name,
            when,
          })}
        </AppText>
      )}
    </Private>
  );
}

export function FullCondition({ assignment: { condition } }: Props) {
  const t = useT();
  // The trimmed length counts: at 400 characters the card stays hidden, at 401 it appears.
  if (condition.trim().length <= LONG_CONDITION) return null;
  // `surface` is given the card's colour, so that the cut text fades into the card behind it.
  return (
    <Private style={shared.card}>
      <AppText style={shared.title}>{t('agent.asgFullCondition')}</AppText>
      <AppText style={shared.caption}>{t('agent.asgFullConditionHint')}</AppText>
      <ClampedBlock
        collapsedHeight={94.5}
        fadeHeight={42}
        surface={colors.card}
        moreLabel={t('agent.asgShowFull')}
        lessLabel={t('chat.less')}
      >
        <View style={styles.paragraphs}>
          {paragraphsOf(condition).map((paragraph, index) => (
            <AppText key={index} style={shared.body}>
              {paragraph}
            </AppText>
          ))}
        </View>
      </ClampedBlock>
    </Private>
  );
}

const styles = StyleSheet.create({
  pause: {
    flexDirection: 'row',
    gap: 10,
    padding: 14,
    borderRadius: radii.card,
    backgroundColor: colors.warnSoft,
  },
  paragraphs: { gap: 10 },
});
