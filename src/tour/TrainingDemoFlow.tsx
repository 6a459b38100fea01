import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screen, track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { preloadLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { TOUR_BACKGROUND } from './scene/sceneLayout';
import { nextStep, type TourStep } from './tourSteps';

// The scenes bring Reanimated with them; on a weak connection Skip must not wait for it.
const TourScene = lazyScreen(() => import('./TourScene'));

type Props = {
  /** Called once, when the tour is completed or skipped. */
  onDone: () => void;
  /** The entry point, for analytics. */
  source?: string;
};

/** The product tour: four scenes in a row, with Skip over each. */
export default function TrainingDemoFlow({ onDone, source = 'first_launch' }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const [step, setStep] = useState<TourStep>('orbit');
  const finished = useRef(false);

  useEffect(preloadLogoMark, []);
  useEffect(() => track('training_demo_started', { source }), [source]);
  useEffect(() => screen(`training_${step}`), [step]);

  function finish(how: 'completed' | 'skipped') {
    if (finished.current) return;
    finished.current = true;
    track('training_demo_finished', { how, step });
    onDone();
  }

  function advance() {
    // The host may keep the tour on screen while it slides out; a pending hand-over must not swap scenes then.
    if (finished.current) return;
    const next = nextStep(step);
    if (next) setStep(next);
    else finish('completed');
  }

  function skip() {
    tap();
    finish('skipped');
  }

  return (
    <View style={styles.root}>
      <TourScene step={step} onDone={advance} />
      <Pressable
        role="button"
        testID="tour-skip"
        onPress={skip}
        style={({ pressed }) => [
          styles.skip,
          { top: insets.top + 24 - SKIP_SLOP },
          pressed && styles.pressed,
        ]}
      >
        <AppText style={styles.skipLabel}>{t('help.demoSkip')}</AppText>
      </Pressable>
    </View>
  );
}

/** Padding, because browsers ignore `hitSlop`. */
const SKIP_SLOP = 12;

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: TOUR_BACKGROUND },
  skip: { position: 'absolute', right: 20 - SKIP_SLOP, padding: SKIP_SLOP, zIndex: 40 },
  pressed: { opacity: 0.55 },
  skipLabel: { fontSize: 13, color: colors.textTertiary },
});
