/*
 * Runs the widget demo from a single clock: `time` is turned into `state`, and the canvas, the
 * captions and the button all animate from that. A press on the button starts `leave`, which moves
 * the parts out on top of whatever `state` shows, and `onContinue` follows after the handoff
 * delay. Under reduced motion the clock stands at the demo's end and the press hands over at once.
 * With `debugTimeMs` both the clock and the exit are computed from that time.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { easeOut, lerp, range } from '@/lib/easing';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { ContinueButton } from '../scene/ContinueButton';
import { LogoCore } from '../scene/LogoCore';
import { pose } from '../scene/pose';
import { SceneCanvas } from '../scene/SceneCanvas';
import { useSceneClock, useSceneExit, type SceneProps } from '../scene/sceneClock';
import { CORE_HANDOFF_SCALE, getCanvasLayout } from '../scene/sceneLayout';
import { SceneRoot, useSceneWindow } from '../scene/SceneRoot';
import { BuildCard } from './BuildCard';
import { Captions } from './Captions';
import { KeyboardHint } from './KeyboardHint';
import { PROMPT_LOGO_CENTER, PromptCard } from './PromptCard';
import { ReadyWidget } from './ReadyWidget';
import {
  getWidgetDemoState,
  WIDGET_DEMO_CANVAS as CANVAS,
  WIDGET_DEMO_DURATION_MS,
  WIDGET_DEMO_EXIT_DURATION_MS,
  WIDGET_DEMO_HANDOFF_DELAY_MS,
} from './widgetDemoTimeline';

/** The tour's third scene: a prompt is typed, the AI builds a widget, and the widget comes in. */
export default function WidgetCreationDemoScreen({ debugTimeMs, onContinue }: SceneProps) {
  const { width, height, insets, orbit } = useSceneWindow();
  const layout = getCanvasLayout(CANVAS, width, height, insets);
  const time = useSceneClock(WIDGET_DEMO_DURATION_MS, debugTimeMs);
  const state = useDerivedValue(() => getWidgetDemoState(time.get()));
  const scripted = debugTimeMs !== undefined;
  // A debug time beyond the demo's end shows the exit: half an exit duration later, `leave` is
  // `easeOut(0.5)`.
  const { leave, startExit } = useSceneExit({
    durationMs: WIDGET_DEMO_EXIT_DURATION_MS,
    handoffDelayMs: WIDGET_DEMO_HANDOFF_DELAY_MS,
    immediate: useReducedMotionSetting(),
    scripted: scripted
      ? easeOut((debugTimeMs - WIDGET_DEMO_DURATION_MS) / WIDGET_DEMO_EXIT_DURATION_MS)
      : undefined,
    onHandoff: onContinue,
  });

  const { sceneScale, sceneCenterY } = layout;
  // A distance from the canvas's middle shrinks with the canvas: at a `sceneScale` of 0.5, a point
  // 100 to the left is 50 to the left in the window. The canvas is centred across the window, so x
  // needs no more than that.
  const flightX = (PROMPT_LOGO_CENTER.x - CANVAS.width / 2) * sceneScale;
  // Down the window the canvas has its own centre, so the target is worked out in window
  // coordinates and then taken relative to the orbit's centre, from which the core sets out.
  const flightY =
    sceneCenterY + (PROMPT_LOGO_CENTER.y - CANVAS.height / 2) * sceneScale - orbit.centerY;
  // 0 while the core is still in the handoff pose, 1 once it has reached the prompt card.
  const landed = useDerivedValue(() => 1 - state.get().handoffCore);
  // The pose at 0 has to equal the one in which the scene before hands the core over, hence
  // `CORE_HANDOFF_SCALE` and no offset. The core loses most of its opacity after 0.82, just as the
  // card's head, which waits for `handoffCore` to fall below 0.16, comes in.
  const core = useAnimatedStyle(() =>
    pose({
      opacity: 1 - 0.38 * range(landed.get(), 0, 0.82) - 0.62 * range(landed.get(), 0.82, 1),
      x: flightX * landed.get(),
      y: flightY * landed.get(),
      scale: lerp(CORE_HANDOFF_SCALE, 0.3, landed.get()),
    }),
  );
  const dots = useAnimatedStyle(() => ({
    opacity: 0.45 * range(landed.get(), 0, 0.65) + 0.55 * range(landed.get(), 0.65, 1),
  }));

  // The core is outside the canvas, so it is neither clipped nor scaled with it; that is why its
  // flight is in window units.
  return (
    <SceneRoot testID="tour-widget">
      <SceneCanvas size={CANVAS} layout={layout} leave={leave}>
        <Animated.View style={[absoluteFill, dots]}>
          <View style={[styles.dot, disc(10), { top: 86, left: 28 }]} />
          <View style={[styles.dot, disc(6), { top: 50, right: 42 }]} />
          <View style={[styles.dot, disc(8), { bottom: 38, right: 18 }]} />
        </Animated.View>
        <KeyboardHint state={state} />
        <PromptCard state={state} />
        <BuildCard state={state} time={time} />
        <ReadyWidget state={state} leave={leave} />
      </SceneCanvas>
      <LogoCore style={core} />
      <Captions state={state} leave={leave} layout={layout} />
      <ContinueButton
        state={state}
        by="cta"
        leave={leave}
        exitY={14}
        bottom={layout.buttonBottom}
        shineProgress={scripted ? range(debugTimeMs, 13_100, 13_750) : undefined}
        onPress={startExit}
      />
    </SceneRoot>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    backgroundColor: 'rgba(255, 255, 255, 0.78)',
    boxShadow: '0 4px 10px rgba(70, 70, 156, 0.14)',
  },
});
