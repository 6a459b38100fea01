/*
 * Runs the opening scene from the loading of the orb images to the handoff to the next one. The
 * clocks wait until the images are ready; then the intro brings in the orbs, the core, the copy
 * and the footer. Start becomes available with readiness, and a press starts the exit, which takes
 * everything out and ends in `onAdvance`. With `debugTimeMs`, the clocks, the exit and the button
 * all follow that time instead, so the scene can be shown at a chosen moment.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { clamp01, easeOut, lerp, range } from '@/lib/easing';
import { Button } from '@/ui/controls/Button';
import { Wordmark, WORDMARK_RATIO } from '@/ui/icons/Wordmark';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { success, tap } from '@/ui/tokens/haptics';
import { pose } from '../scene/pose';
import { EXIT_EASING, useSceneExit } from '../scene/sceneClock';
import { SceneRoot, useSceneWindow } from '../scene/SceneRoot';
import { BeatingCore } from './BeatingCore';
import { OrbitBall } from './OrbitBall';
import {
  ORBIT_DEMO_START_PRESS_MS,
  ORBIT_EXIT_DURATION_MS,
  ORBIT_HANDOFF_DELAY_MS,
  START_BUTTON_HEIGHT,
} from './orbitLayout';
import { OrbitTitle } from './OrbitTitle';
import { ORBIT_DEFINITIONS } from './orbs';
import { ORBIT_INTRO_DURATION_MS, useOrbitClocks } from './useOrbitClocks';

/**
 * Combines an entrance from below with an exit downwards. For the copy, y goes from 28 to 0 as it
 * appears and on to 10 as it leaves, while the opacity is the product of both progresses, so
 * leaving wins at any stage of the entrance.
 */
function rising(shown: number, gone: number, enterY: number, exitY: number) {
  'worklet';
  return pose({
    opacity: shown * (1 - gone),
    y: enterY * (1 - shown) + exitY * gone,
    scale: lerp(0.985, 1, shown),
  });
}

type Props = { debugTimeMs?: number; onAdvance: () => void };

/** The tour's first scene: the systems that Pelmora reads circle its logo, and Start draws them in. */
export default function OrbitIntroScreen({ debugTimeMs, onAdvance }: Props) {
  const t = useT();
  const { width, orbit } = useSceneWindow();
  const { ready, onLoadEnd } = useImagesReady(ORBIT_DEFINITIONS.length);
  const { intro, orbitClock, heartbeat } = useOrbitClocks(ready, debugTimeMs);
  const [pressed, setPressed] = useState(false);
  const scripted = debugTimeMs !== undefined;
  // The handoff delay of 2520 ms is shorter than the exit of 4100 ms, so the two are separate
  // settings. Under a given time the exit is computed: 8250 is 2050 ms after the scripted press,
  // which is 0.5 before easing.
  const { leave: exit, startExit } = useSceneExit({
    durationMs: ORBIT_EXIT_DURATION_MS,
    handoffDelayMs: ORBIT_HANDOFF_DELAY_MS,
    immediate: useReducedMotionSetting(),
    scripted: scripted
      ? EXIT_EASING(clamp01((debugTimeMs - ORBIT_DEMO_START_PRESS_MS) / ORBIT_EXIT_DURATION_MS))
      : undefined,
    onHandoff() {
      success();
      onAdvance();
    },
  });
  // A scripted scene has no real press, so the time decides there whether the button still waits
  // for one.
  const startReady = ready && (scripted ? debugTimeMs < ORBIT_DEMO_START_PRESS_MS : !pressed);

  // Marking the press first disables the button on the next render, so the exit isn't started
  // again. The tap is played here because the button's own haptic is switched off.
  function start() {
    setPressed(true);
    tap();
    startExit();
  }

  const copy = useAnimatedStyle(() => {
    const shown = easeOut(range(intro.get(), 0.43, 0.85));
    return rising(shown, easeOut(exit.get() / 0.36), 28, 10);
  });
  // Enters later than the copy, from 0.58 against 0.43, and is gone slightly sooner, so the button
  // is the last to arrive and the first to go.
  const footer = useAnimatedStyle(() => {
    const shown = easeOut(range(intro.get(), 0.58, 0.96));
    return rising(shown, easeOut(exit.get() / 0.34), 34, 12);
  });

  return (
    <SceneRoot testID="tour-orbit" motion={{ intro, exit }}>
      <View aria-hidden style={[styles.orbits, { height: orbit.sceneHeight }]}>
        {ORBIT_DEFINITIONS.map(({ image, ...definition }, index) => (
          <OrbitBall
            key={index}
            asset={image}
            definition={definition}
            index={index}
            intro={intro}
            exit={exit}
            orbitClock={orbitClock}
            width={width}
            centerY={orbit.centerY}
            sceneHeight={orbit.sceneHeight}
            onLoadEnd={onLoadEnd}
          />
        ))}
        <BeatingCore intro={intro} exit={exit} heartbeat={heartbeat} />
      </View>
      <Animated.View style={[styles.copy, { top: orbit.copyTop }, copy]}>
        <View style={styles.wordmark}>
          <Wordmark height={104 / WORDMARK_RATIO} color="#9295A5" />
        </View>
        <OrbitTitle windowWidth={width} />
      </Animated.View>
      <Animated.View style={[styles.footer, { bottom: orbit.footerBottom }, footer]}>
        <Button
          label={t('trn.orbit.start')}
          onPress={start}
          haptic={false}
          disabled={!startReady}
          shine={startReady}
          shineProgress={scripted ? (debugTimeMs - ORBIT_INTRO_DURATION_MS) / 850 : undefined}
          style={styles.start}
        />
      </Animated.View>
    </SceneRoot>
  );
}

/**
 * Caps the wait, so that a slow image delays the entrance by a fraction of a second at worst.
 */
const LONGEST_IMAGE_WAIT_MS = 180;

/** True once `count` images have loaded or failed, or the wait has run out. */
function useImagesReady(count: number) {
  const [ready, setReady] = useState(false);
  // A ref, because the count itself is never shown and needn't cause a render.
  const settled = useRef(0);
  useEffect(() => {
    // Whichever comes first, this timer or the last image, makes the scene ready. The other then
    // sets the same value, which changes nothing.
    const timer = setTimeout(() => setReady(true), LONGEST_IMAGE_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  function onLoadEnd() {
    settled.current += 1;
    // `>=` also covers further calls after the count is reached, such as an image that reports
    // twice.
    if (settled.current >= count) setReady(true);
  }
  return { ready, onLoadEnd };
}

const styles = StyleSheet.create({
  orbits: { overflow: 'hidden', pointerEvents: 'none' },
  copy: { position: 'absolute', left: 22, right: 22, alignItems: 'center', pointerEvents: 'none' },
  wordmark: { height: 14, marginBottom: 15, opacity: 0.72 },
  footer: { position: 'absolute', left: 20, right: 20 },
  start: {
    height: START_BUTTON_HEIGHT,
    paddingVertical: 0,
    backgroundColor: '#11131F',
    boxShadow: '0 12px 18px rgba(19, 22, 45, 0.16)',
  },
});
