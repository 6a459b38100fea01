/*
 * Draws the schedule card of an assignment from a model that scheduleModel computes out of the
 * assignment and the current time. A ticking clock renders the card anew, and the model's values
 * go to the dot, the track and the texts below, so these parts agree on one moment. The working
 * state is also handed up to the parent through onWorking.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { MapPinIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentStyles as shared } from '../assignmentStyles';
import { LiveDot } from './LiveDot';
import { useClock } from './liveProgress';
import { scheduleModel } from './scheduleModel';
import { Track } from './Track';

const CLOCK_MS = 10_000;

type Props = { assignment: Assignment; onWorking?: (working: boolean) => void };

/** Whether the assignment is alive, when it last worked and when it wakes next. */
export function AssignmentSchedule({ assignment, onWorking }: Props) {
  // The clock is switched on for an active assignment alone, as the second argument says.
  const now = useClock(CLOCK_MS, assignment.status === 'active');
  const model = useLocalized(scheduleModel)(assignment, now);
  const { tone, subtitle, nextLabel, nextValue, working } = model;
  // Just the paused tone counts as off. A broken schedule keeps the track's normal colours and
  // shows its trouble through the dot and the subtitle.
  const on = tone !== 'paused';
  // Trimmed so that a text of nothing but spaces leaves out the whole row, with its pin and
  // divider.
  const points = assignment.card.points.trim();

  // An effect event sees the latest onWorking without being a dependency. A parent that passes a
  // new function on every render therefore doesn't set off the effect below.
  const report = useEffectEvent((value: boolean) => onWorking?.(value));
  // Reports once after mounting, also when the value is false, and then whenever it changes; clock
  // ticks that leave working as it was report nothing.
  useEffect(() => report(working), [working]);

  return (
    <Private testID="assignment-schedule" style={shared.card}>
      <View style={styles.line}>
        <LiveDot tone={tone} />
        <AppText style={[shared.title, shared.grow]}>{model.title}</AppText>
      </View>
      {subtitle ? (
        <AppText style={[shared.muted, tone === 'broken' && styles.reason]}>{subtitle}</AppText>
      ) : null}
      <Track start={model.start} end={model.end} moving={model.moving} working={working} on={on} />
      <View style={styles.ends}>
        <View style={styles.end}>
          <AppText style={shared.caption}>{model.lastLabel}</AppText>
          <AppText tabular style={shared.strong}>
            {model.lastValue}
          </AppText>
        </View>
        {nextValue !== null && (
          <View style={[styles.end, styles.next]}>
            {nextLabel !== null && <AppText style={shared.caption}>{nextLabel}</AppText>}
            <View style={styles.line}>
              {working && <RainbowSpinner size={14} />}
              <AppText tabular style={[shared.strong, styles.nextValue, !on && styles.off]}>
                {nextValue}
              </AppText>
            </View>
          </View>
        )}
      </View>
      {points ? (
        <View style={[styles.line, homeStyles.divided, styles.points]}>
          <MapPinIcon size={16} color={colors.textTertiary} />
          <AppText style={[shared.muted, shared.grow]}>{points}</AppText>
        </View>
      ) : null}
    </Private>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  reason: { color: colors.text },
  ends: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end', gap: 12 },
  end: { flexShrink: 1, gap: 1 },
  next: { alignItems: 'flex-end' },
  nextValue: { flexShrink: 1, textAlign: 'right' },
  off: { color: colors.textSecondary },
  points: { marginTop: 6, paddingTop: 12 },
});
