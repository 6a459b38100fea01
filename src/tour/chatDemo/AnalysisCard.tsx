/*
 * Shows the card on which the AI appears to work through three steps. The card holds no timing of
 * its own: each step names the field of the shared state that drives it, and the scene's clock is
 * handed on to the steps beside that state.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, disc } from '@/ui/tokens/shape';
import { ProgressStep, type StepLook } from '../scene/ProgressStep';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import type { AiChatDemoState } from './aiChatDemoTimeline';

/**
 * `by` serves both as the state field that drives the step and as its React key, so it must be
 * unique. `as const` keeps the names as literal types, which lets the compiler check them against
 * the state and the translations.
 */
const STEPS = [
  { by: 'analysisStepOne', label: 'help.aiChatDemoAnalysisPeriod' },
  { by: 'analysisStepTwo', label: 'help.aiChatDemoAnalysisSales' },
  { by: 'analysisStepThree', label: 'help.aiChatDemoAnalysisCompare' },
] as const;

/**
 * The mark, spinner and badge share the size 17; change them together to keep a step's marker the
 * same size throughout.
 */
const STEP_LOOK: StepLook = {
  row: { minHeight: 28, gap: 10 },
  indent: 5,
  markSize: 17,
  outlineColor: colors.line,
  spinnerSize: 17,
  spinnerColor: colors.brand,
  badgeSize: 17,
  badgeColor: colors.okSoft,
  checkColor: colors.ok,
};

type Props = { state: Readable<AiChatDemoState>; time: Readable<number> };

export function AnalysisCard({ state, time }: Props) {
  const t = useT();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.dot} />
        <SceneText style={styles.title}>{t('help.aiChatDemoAnalyzing')}</SceneText>
      </View>
      {STEPS.map(({ by, label }) => (
        <ProgressStep key={by} state={state} by={by} time={time} look={STEP_LOOK}>
          <SceneText style={styles.label}>{t(label)}</SceneText>
        </ProgressStep>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, padding: 16, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 6 },
  dot: { ...disc(7), backgroundColor: colors.brand },
  title: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 16, color: colors.brand },
  label: { flex: 1, fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 18 },
});
