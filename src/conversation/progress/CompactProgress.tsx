/*
 * Folds a plan into one line that changes as steps run. The line's text goes through
 * `useSettledText`, while the unfolded plan gets `steps` directly, so the plan can be ahead of the
 * line for a moment.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeInDown, FadeOutUp } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Collapsible } from '@/ui/motion/Collapsible';
import { ShimmerText } from '@/ui/motion/ShimmerText';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { QUAD_OUT } from '../dialogTransitions';
import { AgentPlan } from './AgentPlan';
import { ChatJobStatus } from './ChatJobStatus';
import type { AgentPlanStep } from './planSteps';
import { useSettledText } from './useSettledText';

const LINE_ENTER = FadeInDown.duration(420).easing(Easing.bezier(0.22, 0.72, 0.16, 1));
const LINE_EXIT = FadeOutUp.duration(280).easing(QUAD_OUT);

type Props = { title: string; steps: readonly AgentPlanStep[]; startedAt?: string | null };

/** One line with the running step and a timer; a press unfolds the whole plan. */
export function CompactProgress({ title, steps, startedAt }: Props) {
  const t = useT();
  const [open, setOpen] = useState(false);
  // Taken once, at mount, so that without `startedAt` the timer counts from then and later renders
  // don't restart it.
  const [mountedAt] = useState(() => serviceDate().toISOString());
  // With no active step the line shows the title.
  const text = useSettledText(steps.find(({ state }) => state === 'active')?.text ?? title);
  // Holds the first text until the line changes, then null for good. The first line thus appears
  // without sliding in, but if the text goes A, B, A, the second A does slide.
  const [firstText, setFirstText] = useState<string | null>(text);
  // Set during render, so React renders again before showing anything and the first new line
  // already has its animation.
  if (firstText !== null && text !== firstText) setFirstText(null);

  return (
    <View>
      <Pressable
        role="button"
        aria-label={`${text}. ${t('chat.progressDetails')}`}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.row}
      >
        <View aria-live="polite" style={styles.slot}>
          <Animated.View
            key={text}
            entering={firstText === null ? LINE_ENTER : undefined}
            exiting={LINE_EXIT}
            style={styles.line}
          >
            <ShimmerText text={text} style={styles.text} />
          </Animated.View>
        </View>
        <ChatJobStatus startedAt={startedAt || mountedAt} />
        <DisclosureChevron open={open} />
      </Pressable>
      <Collapsible open={open} surface={colors.bg}>
        <AgentPlan title={title} steps={steps} />
      </Collapsible>
    </View>
  );
}

/**
 * The lines lie on top of each other, so the old one can leave while the new one enters. That
 * takes them out of the layout, hence the slot's fixed height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  slot: { flex: 1, height: 44, overflow: 'hidden' },
  line: { ...absoluteFill, justifyContent: 'center' },
  text: { fontSize: 14 },
});
