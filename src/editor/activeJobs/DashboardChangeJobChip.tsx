/*
 * Draws a small status chip for the active job of a dashboard, or nothing when there is none. The
 * status picks the mark and the words: a dot while the job waits for an answer, a spinner with a
 * count while it runs, and otherwise a spinner with the planning text. The compact form shows text
 * only for the running count, but a label for screen readers is set in every case.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { useElapsedLabel } from '@/ui/timing/elapsedLabel';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { useActiveChangeJob } from './activeChangeJobs';

type Props = { dashboardId: string; compact?: boolean };

/** Marks a dashboard whose job plans, builds or waits for an answer. */
export function DashboardChangeJobChip({ dashboardId, compact = false }: Props) {
  const t = useT();
  const job = useActiveChangeJob(dashboardId);
  // The hook has to run before the early returns. It gets null whenever no elapsed time is
  // displayed, which includes the compact form.
  const elapsed = useElapsedLabel(job?.status === 'planning' && !compact ? job.created_at : null);
  if (!job) return null;

  const spinner = <RainbowSpinner size={20} />;
  if (job.status === 'awaiting_answer') {
    const label = t('editor.changeChipAwaiting');
    // In the compact form the dot stands alone and takes the warning colour. Its style comes
    // second in the array, so it overrides the brand colour.
    return (
      <JobChip
        label={label}
        text={compact ? '' : label}
        mark={<View style={[styles.dot, compact && styles.warn]} />}
      />
    );
  }
  if (job.status === 'running') {
    // The label and the text share these numbers, and the compact form keeps the text.
    const count = { ready: job.items_ready, total: job.items_total };
    return (
      <JobChip
        label={t('editor.changeChipRunningA11y', count)}
        text={t('editor.changeChipRunning', count)}
        mark={spinner}
      />
    );
  }
  const plan = t('editor.changeChipPlanning');
  if (compact) return <JobChip label={plan} text="" mark={spinner} />;
  // The trim removes the space that is left over when the elapsed label is empty.
  return (
    <JobChip
      label={t('editor.changeChipPlanningA11y', { elapsed })}
      text={`${plan} ${elapsed}`.trim()}
      mark={spinner}
    />
  );
}

function JobChip({ label, text, mark }: { label: string; text: string; mark: ReactNode }) {
  // The chip is one accessible element with its own label, so a screen reader announces that label
  // instead of the shorter or absent text.
  return (
    <View accessible role="img" aria-label={label} style={styles.chip}>
      {mark}
      {text ? (
        <AppText tabular style={styles.text}>
          {text}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.brand },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: colors.brand },
  warn: { backgroundColor: colors.warn },
});
