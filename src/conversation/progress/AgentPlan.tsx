/*
 * Draws a plan as a card with a title and one row a step. The marker tells the state: a tick when
 * done, a spinner while active, an empty ring with dimmed text when pending. It keeps no state, so
 * progress shows when the caller passes new `steps`.
 */
import { StyleSheet, View } from 'react-native';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import type { AgentPlanStep } from './planSteps';

type Props = { title: string; steps: readonly AgentPlanStep[] };

export function AgentPlan({ title, steps }: Props) {
  // Rows are keyed by index because two steps may have the same text.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.dot} />
        <AppText style={styles.title}>{title}</AppText>
      </View>
      {steps.map(({ text, state }, index) => (
        <View key={index} style={styles.row}>
          <View style={[styles.marker, state !== 'active' && styles[state]]}>
            {state === 'done' && <CheckIcon size={12} color={colors.ok} strokeWidth={3} />}
            {state === 'active' && <RainbowSpinner size={18} />}
          </View>
          <AppText style={[styles.text, state === 'pending' && styles.dimmed]}>{text}</AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * `done` and `pending` are looked up by a step's state, so the names must match. The title's dot
 * is 8 wide with a margin of 6 on both sides, which makes 20, the marker's width: title and step
 * texts line up.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, padding: 16, gap: 11 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 8, height: 8, margin: 6, borderRadius: 4, backgroundColor: colors.brand },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
  row: { flexDirection: 'row', gap: 10 },
  marker: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  done: { backgroundColor: colors.okSoft },
  pending: { borderWidth: 1.6, borderColor: colors.line },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  dimmed: { color: colors.textTertiary },
});
