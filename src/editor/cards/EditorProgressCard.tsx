/*
 * Shows a job in progress under a spinner, with elapsed time, the current step and a button that
 * unfolds all steps. While building, the live prop adds a row per widget, and the single step line
 * is left out because those rows already tell more. The open state drives both the content and its
 * animations: the step line and the full list replace each other.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import type { AgentPlanStep } from '@/conversation/progress/planSteps';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { useElapsedLabel } from '@/ui/timing/elapsedLabel';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { BuildProgressRows } from './BuildProgressRows';
import { currentStep } from './jobProgress';
import { TASK_CARD_LAYOUT, TaskCard, type TaskCardGap } from './TaskCard';

type Props = TaskCardGap & {
  title: string;
  steps: readonly AgentPlanStep[];
  /**
   * Left out of the subtitle while the total is 0.
   */
  prepared?: { ready: number; total: number };
  /**
   * Given only while widgets are being built; its presence hides the current step line.
   */
  live?: Pick<DashboardChangeJob, 'items' | 'progress'>;
  startedAt?: string;
  /**
   * Receives the state after the press: true when the list has just been opened.
   */
  onToggle?: (open: boolean) => void;
};

/** A job that plans or builds. Key it by job and mode, so that each phase starts folded. */
export function EditorProgressCard({
  gap,
  title,
  steps,
  prepared,
  live,
  startedAt,
  onToggle,
}: Props) {
  const t = useT();
  const time = useElapsedLabel(startedAt);
  /** Null until the first press: the current step must not fade in with the card. */
  const [open, setOpen] = useState<boolean | null>(null);
  // Empty when the live rows or the open list already show the step, and also when no step is
  // active.
  const step = live || open ? '' : currentStep(steps);
  // Parts that are missing turn falsy and are filtered out before joining, so no stray separator
  // remains.
  const subtitle = [
    prepared && prepared.total > 0 && t('editor.chatPrepared', prepared),
    time && t('editor.liveElapsed', { time }),
  ];

  function toggle() {
    tap();
    // Null counts as folded, so the first press gives true; from then on the value is only true or
    // false.
    setOpen(!open);
    onToggle?.(!open);
  }

  // The entering animation of the step line is skipped while open is null. After the list has been
  // folded, open is false and the line fades in. The button sits in its own view with the card's
  // layout transition, so it glides along as the list grows or goes.
  return (
    <TaskCard
      testID="editor-progress-card"
      gap={gap}
      icon={<RainbowSpinner size={20} />}
      tint={colors.brandSoft}
      title={title}
      subtitle={subtitle.filter(Boolean).join(' · ')}
    >
      {live && <BuildProgressRows items={live.items} progress={live.progress} />}
      {step ? (
        <Animated.View entering={open === null ? undefined : STEP_IN}>
          <AppText style={styles.text}>{step}</AppText>
        </Animated.View>
      ) : null}
      {open && (
        <Animated.View
          entering={LIST_IN}
          exiting={LIST_OUT}
          style={styles.steps}
          {...PRIVATE_VIEW_PROPS}
        >
          {steps.map(({ text, state }, index) => (
            <View key={index} style={styles.step}>
              <View style={styles.mark}>
                {state === 'done' ? (
                  <CheckIcon size={15} color={colors.ok} />
                ) : (
                  <View style={styles[state]} />
                )}
              </View>
              <AppText style={[styles.text, styles.stepText, state === 'pending' && styles.later]}>
                {text}
              </AppText>
            </View>
          ))}
        </Animated.View>
      )}
      <Animated.View layout={TASK_CARD_LAYOUT}>
        <Pressable
          role="button"
          aria-expanded={open === true}
          onPress={toggle}
          style={styles.toggle}
        >
          <AppText style={styles.toggleText}>
            {t(open ? 'editor.chatHideStages' : 'editor.chatAllStages')}
          </AppText>
          <DisclosureChevron open={open === true} />
        </Pressable>
      </Animated.View>
    </TaskCard>
  );
}

/**
 * The delay equals the 120 ms that the list takes to fade out, so the two texts do not overlap.
 */
const STEP_IN = FadeIn.duration(200).delay(120);
const LIST_IN = FadeIn.duration(220);
const LIST_OUT = FadeOut.duration(120);

/**
 * The names active and pending must match the step states, because the marker is looked up as
 * styles[state]; done has no style as it draws a check.
 */
const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  steps: { gap: 10 },
  step: { flexDirection: 'row', gap: 10 },
  stepText: { flex: 1 },
  later: { color: colors.textTertiary },
  mark: { width: 16, height: 20, alignItems: 'center', justifyContent: 'center' },
  active: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.brand },
  pending: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.line },
  toggle: { minHeight: 44, marginTop: -8, flexDirection: 'row', alignItems: 'center', gap: 6 },
  toggleText: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textTertiary },
});
