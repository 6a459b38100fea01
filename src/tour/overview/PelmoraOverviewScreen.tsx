/*
 * Runs the overview scene from two values. The clock's time goes through getOverviewState into
 * `state`, which brings the parts in; a press on the button calls startExit, and `leave` then
 * takes them out, with onContinue as the handoff callback. A given `debugTimeMs` sets both from
 * one number, so a single time describes a frame of the entrance or the exit.
 */
import { StyleSheet } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range, smooth } from '@/lib/easing';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ContinueButton } from '../scene/ContinueButton';
import { Reveal } from '../scene/Reveal';
import { useSceneClock, useSceneExit, type SceneProps } from '../scene/sceneClock';
import { SceneRoot, useSceneWindow } from '../scene/SceneRoot';
import { SceneText } from '../scene/SceneText';
import { EngineCore } from './EngineCore';
import { getOverviewLayout } from './overviewLayout';
import { OverviewStage } from './OverviewStage';
import {
  getOverviewState,
  OVERVIEW_DURATION_MS,
  OVERVIEW_EXIT_DURATION_MS,
  OVERVIEW_HANDOFF_DELAY_MS,
} from './overviewTimeline';

/** The tour's second scene: what the service does, as a diagram that builds itself. */
export default function PelmoraOverviewScreen({ debugTimeMs, onContinue }: SceneProps) {
  const t = useT();
  const { width, height, insets } = useSceneWindow();
  const layout = getOverviewLayout(width, height, insets.top, insets.bottom);
  const time = useSceneClock(OVERVIEW_DURATION_MS, debugTimeMs);
  const state = useDerivedValue(() => getOverviewState(time.get()));
  // Compared with undefined because 0 is a valid debug time, the first frame.
  const scripted = debugTimeMs !== undefined;
  // The reduced motion hook stands before `||` so that it runs on every render; the other way
  // round, a scripted scene would skip it and break the order of hooks. Scripted time runs on past
  // the entrance: 3400 is the start of the exit, 3830 its middle and 4260 its end.
  const { leave, startExit } = useSceneExit({
    durationMs: OVERVIEW_EXIT_DURATION_MS,
    handoffDelayMs: OVERVIEW_HANDOFF_DELAY_MS,
    immediate: useReducedMotionSetting() || scripted,
    scripted: scripted
      ? smooth((debugTimeMs - OVERVIEW_DURATION_MS) / OVERVIEW_EXIT_DURATION_MS)
      : undefined,
    onHandoff: onContinue,
  });

  // EngineCore is a sibling of the stage, not a child, because its offsets count from the window
  // and the stage's Reveal would shift and fade it. ContinueButton keeps its default `liveAbove`
  // of 0, so it can be pressed as soon as `cta` rises above 0, just after 2820 ms, while it is
  // still fading in.
  return (
    <SceneRoot testID="tour-overview">
      <Reveal
        state={state}
        by="header"
        from={{ y: 14 }}
        leave={leave}
        to={{ y: -10, goneAt: 0.72 }}
        style={[
          styles.header,
          {
            top: layout.groupTop,
            height: layout.headerHeight,
            paddingTop: layout.headerPadding,
          },
        ]}
      >
        <SceneText role="heading" style={[styles.title, layout.compact && styles.compactTitle]}>
          {withPlainHyphens(t('help.overviewTitle'))}
        </SceneText>
        <SceneText style={[styles.body, layout.compact && styles.compactBody]}>
          {t('help.overviewBody')}
        </SceneText>
      </Reveal>
      <OverviewStage state={state} leave={leave} layout={layout} />
      <EngineCore state={state} leave={leave} layout={layout} />
      <ContinueButton
        state={state}
        by="cta"
        leave={leave}
        exitY={12}
        bottom={layout.buttonBottom}
        height={layout.buttonHeight}
        shineProgress={scripted ? range(debugTimeMs, 2920, 3340) : undefined}
        onPress={startExit}
      />
    </SceneRoot>
  );
}

/** The display font has no non-breaking hyphen; a hyphen and a word joiner do the same. */
function withPlainHyphens(text: string): string {
  return text.replaceAll('\u2011', '-\u2060');
}

/**
 * The header takes no touches, so its box, which spans the width, doesn't block what lies under
 * it.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    left: 20,
    right: 20,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  title: {
    maxWidth: 390,
    fontFamily: fonts.brandMedium,
    fontSize: 27,
    lineHeight: 34,
    letterSpacing: -0.8,
    textAlign: 'center',
  },
  compactTitle: { fontSize: 22, lineHeight: 25, letterSpacing: -0.6 },
  body: {
    maxWidth: 365,
    marginTop: 10,
    fontSize: 16,
    lineHeight: 22,
    color: colors.textSecondary,
    textAlign: 'center',
  },
  compactBody: { marginTop: 6, fontSize: 13, lineHeight: 17 },
});
