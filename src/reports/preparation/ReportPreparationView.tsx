/*
 * Fills the viewer's place with progress while a report is prepared. The preparation's status
 * chooses between a running view, with spinner and steps, and a stopped one with just a heading
 * and an explanation; its stage decides how many steps are ticked. A lost connection is reported
 * separately below either view. The component does no polling or timing, so its progress moves
 * only when the caller passes new props.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReportPreparation } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { ownColors } from '@/platform/display/ownColors';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { viewerColors } from '../viewer/viewerColors';
import { ViewerHeader } from '../viewer/ViewerHeader';
import { ViewerStatusBar } from '../viewer/ViewerStatusBar';

type Props = {
  title: string;
  preparation: ReportPreparation;
  connectionLost: boolean;
  onClose: () => void;
};

/** Each step, and the stage at which the service has done it. */
const STEPS = [
  { label: 'notif.preparationData', stage: 'data_ready' },
  { label: 'notif.preparationAnalysis', stage: 'insights_ready' },
  { label: 'notif.preparationSlides', stage: 'uploaded' },
] as const;

/** Shown in place of a deck that the service is still building. */
export function ReportPreparationView({ title, preparation, connectionLost, onClose }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  // "unavailable" ends the progress display: spinner and steps disappear, and the `hint` chosen
  // below isn't used.
  const stopped = preparation.status === 'unavailable';
  const hint =
    preparation.status === 'retrying' ? 'notif.preparationRetrying' : 'notif.preparationHint';
  // Relies on `STEPS` being in the order in which the stages are reached. "data_ready" is at index
  // 0 and gives 1, "uploaded" gives 3, and a stage not in the list gives -1 + 1 = 0, so no step is
  // ticked.
  const stepsDone = STEPS.findIndex(({ stage }) => stage === preparation.stage) + 1;

  // The insets are applied as padding on the root, so the background still reaches behind the
  // system bars. The live region near the end stays mounted even when empty, because screen
  // readers announce text that changes inside a region more reliably than a region that appears
  // with its text.
  return (
    <View
      testID="report-preparation"
      style={[styles.root, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
    >
      <ViewerStatusBar />
      <ViewerHeader title={title} closeLabel={t('common.close')} onClose={onClose} minHeight={64} />
      <View style={styles.body}>
        {!stopped && (
          <View testID="report-preparation-spinner">
            <RainbowSpinner size={36} tone="light" />
          </View>
        )}
        <AppText role="heading" style={styles.heading}>
          {t(stopped ? 'notif.preparationUnavailable' : 'notif.preparationTitle')}
        </AppText>
        <AppText style={styles.text}>
          {t(stopped ? 'notif.preparationUnavailableHint' : hint)}
        </AppText>
        {!stopped && (
          <View style={styles.steps}>
            {STEPS.map(({ label }, index) => {
              // `<=` also lights the step in progress, while the tick below uses `<` and marks
              // finished ones. With `stepsDone` at 1, the first step is bright and ticked, the
              // second bright without a tick, and the third dim.
              const color = index <= stepsDone ? viewerColors.text : viewerColors.dim;
              return (
                <View key={label} style={styles.step}>
                  <View style={[styles.dot, { backgroundColor: color }]} />
                  <AppText style={[styles.stepLabel, { color }]}>{t(label)}</AppText>
                  {index < stepsDone && <AppText style={styles.check}>✓</AppText>}
                </View>
              );
            })}
          </View>
        )}
        <View aria-live="polite">
          {connectionLost && (
            <AppText style={[styles.text, styles.note]}>{t('notif.preparationConnection')}</AppText>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * `ownColors` comes first, so the root's own keys win over it. `note` is applied after `text` and
 * overrides just the line height and font size.
 */
const styles = StyleSheet.create({
  root: { ...ownColors, flex: 1, backgroundColor: viewerColors.bg },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 28 },
  heading: {
    fontFamily: fonts.bodySemi,
    fontSize: 22,
    textAlign: 'center',
    color: viewerColors.text,
  },
  text: { maxWidth: 420, lineHeight: 22, textAlign: 'center', color: viewerColors.muted },
  note: { fontSize: 13, lineHeight: 19 },
  steps: { width: '100%', maxWidth: 320, gap: 16, marginVertical: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  stepLabel: { flex: 1 },
  check: { color: viewerColors.accent },
});
