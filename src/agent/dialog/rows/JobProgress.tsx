/*
 * Shows the steps of a running job and, when the wait becomes long, a note below them. The note's
 * component also tells the parent through onLongWait that the note has appeared.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PROGRESS_ENTER, PROGRESS_EXIT } from '@/conversation/dialogTransitions';
import { CompactProgress } from '@/conversation/progress/CompactProgress';
import { planSteps } from '@/conversation/progress/planSteps';
import { useLongWait } from '@/conversation/progress/useLongWait';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { BellIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { rowCard } from '@/ui/tokens/shape';

type Props = { steps: string[]; startedAt: string | null; onLongWait: () => void };

/**
 * The last step is passed as the current one: with three steps the index is 2, and with no steps
 * it is -1.
 */
export function JobProgress({ steps, startedAt, onLongWait }: Props) {
  const t = useT();
  return (
    <Animated.View
      {...PRIVATE_VIEW_PROPS}
      entering={PROGRESS_ENTER}
      exiting={PROGRESS_EXIT}
      style={styles.block}
    >
      <CompactProgress
        title={t('agent.planTitle')}
        steps={planSteps(steps, steps.length - 1)}
        startedAt={startedAt}
      />
      {/* Without its job the service may not have the question, and will send no push. */}
      <AgentLongWait active={startedAt !== null} onShown={onLongWait} />
    </Animated.View>
  );
}

function AgentLongWait({ active, onShown }: { active: boolean; onShown: () => void }) {
  const t = useT();
  const isLong = useLongWait(active);
  // Reads the latest onShown without making it a dependency. With onShown in the list below, a
  // parent passing a new function on each render would be told again and again.
  const report = useEffectEvent(onShown);
  // Reports once each time isLong turns true, after the render that shows the note.
  useEffect(() => {
    if (isLong) report();
  }, [isLong]);

  if (!isLong) return null;
  return (
    <View style={rowCard}>
      <BellIcon size={18} color={colors.brand} />
      <AppText style={styles.note}>{t('agent.longWait')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  note: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.textSecondary },
});
