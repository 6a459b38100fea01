/*
 * Shows in a thread how long an assignment still has to wait, or that it is at work. A clock with
 * a one-second step feeds a localized model, and the model's phase picks the look: ring, time
 * tiles and a run button while waiting, otherwise a spinner with a stronger caption. The avatar
 * and the note are common to both. A press on the button goes through a single-flight guard, whose
 * busy flag the button shows.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { AgentPill } from '../../kit/AgentPill';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { useClock } from '../schedule/liveProgress';
import type { Wait } from '../schedule/scheduleBounds';
import { Ring, RING_SIZE, RING_STROKE } from './Ring';
import { threadCountdownModel } from './threadCountdownModel';

/**
 * What `onRun` resolves to is dropped and a rejection is swallowed, so a failure is seen only if
 * the callback itself shows it.
 */
type Props = { assignment: Assignment; onRun: () => Promise<unknown> };

/** What an assignment's thread shows until its first release. */
export function ThreadCountdown({ assignment, onRun }: Props) {
  const t = useT();
  const now = useClock(1_000);
  const model = useLocalized(threadCountdownModel)(assignment, now);
  // Narrows the model once; the tiles, the spoken text and the bounds are read only through this,
  // and null stands for any other phase.
  const waiting = model.phase === 'waiting' ? model : null;
  const [busy, runAlone] = useSingleFlight();

  // The action reports its own failure.
  const run = () => void runAlone(async () => void (await onRun())).catch(() => {});

  // The tiles form one accessible timer labelled with `spoken`, so a screen reader gets a single
  // phrase instead of loose numbers and units. They are keyed by unit, so a tile stays in place
  // while its number changes.
  return (
    <View testID="thread-countdown" style={styles.column}>
      <Orb assignment={assignment} start={waiting?.start ?? null} end={waiting?.end ?? null} />
      <AppText style={waiting ? styles.caption : styles.working}>{model.caption}</AppText>
      {waiting && (
        <View accessible role="timer" aria-label={waiting.spoken} style={styles.tiles}>
          {waiting.tiles.map(({ unit, value, caption }) => (
            <View key={unit} style={styles.tile}>
              <AppText tabular style={styles.value}>
                {value}
              </AppText>
              <AppText style={styles.unit}>{caption}</AppText>
            </View>
          ))}
        </View>
      )}
      <AppText style={styles.note}>{model.note}</AppText>
      {waiting && <AgentPill label={t('agent.asgRunNow')} busy={busy} onPress={run} />}
    </View>
  );
}

/**
 * The choice rests on `end` alone: without it there is nothing to count towards, and a spinner of
 * the ring's size and stroke takes its place. The avatar therefore doesn't move when the phase
 * changes. The whole orb is hidden from screen readers, which get the caption and the timer
 * instead.
 */
function Orb({ assignment, start, end }: Wait & { assignment: Assignment }) {
  return (
    <View aria-hidden style={styles.orb}>
      {end === null ? (
        <RainbowSpinner size={RING_SIZE} thickness={RING_STROKE} style={styles.spinner} />
      ) : (
        <Ring start={start} end={end} />
      )}
      <AssignmentAvatar assignment={assignment} size={106} plain />
    </View>
  );
}

/**
 * The spinner is out of the flow so that the avatar stays centred. An avatar of 106 in an orb of
 * 140 leaves 17 points on each side, 6 of them taken by the ring.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 14, paddingHorizontal: 12 },
  orb: {
    width: RING_SIZE,
    height: RING_SIZE,
    marginBottom: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { position: 'absolute', top: 0, left: 0 },
  caption: { textAlign: 'center', color: colors.textTertiary },
  working: { textAlign: 'center', fontFamily: fonts.bodySemi, fontSize: 18 },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: { ...cardBase, width: 70, alignItems: 'center', paddingVertical: 10, borderRadius: 18 },
  value: { fontFamily: fonts.bodySemi, fontSize: 28, lineHeight: 34 },
  unit: { fontSize: 12.5, color: colors.textTertiary },
  note: { textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
});
