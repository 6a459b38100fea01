/*
 * Plays the appearance of a new answer by moving one shared value, `front`, from its top to past
 * its bottom. The measured height sets the goal, and the wrappers inside read the front through
 * the context. When the run ends the context turns null, which drops the effects, and `onDone` is
 * called.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Easing, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTimers } from '@/ui/timing/timers';
import { colors } from '@/ui/tokens/colors';
import { EDGE, RevealContext, UNIT_MS } from './revealContext';

/**
 * A front that has 840 points to go takes 840 / 420 = 2 seconds, within the limits below. For 200
 * points the 476 ms would be raised to 900.
 */
const POINTS_PER_SECOND = 420;
const MIN_MS = 900;
const MAX_MS = 3600;
/**
 * Longer than the longest run and the last unit's fade together: 3600 + 520 = 4120 ms.
 */
const SAFETY_MS = 4920;
const FRONT_EASING = Easing.bezier(0.39, 0.575, 0.565, 1);

type Props = {
  /** Read at mount only. Turn it off in `onDone`. */
  play: boolean;
  paused?: boolean;
  surface?: string;
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/** Runs a front down a new answer; `RevealText` and `RevealUnit` inside it appear as it passes. */
export function AnswerReveal(props: Props) {
  const [played] = useState(props.play);
  // Old answers are the many, and get no animated values.
  return played ? (
    <PlayedReveal {...props} />
  ) : (
    <View style={props.style} testID={props.testID}>
      {props.children}
    </View>
  );
}

function PlayedReveal(props: Props) {
  const { play, paused = false, surface = colors.bg, onDone, style, testID, children } = props;
  // With reduced motion it starts as false, so the children get no reveal and the first unpaused
  // effect reports the end.
  const [running, setRunning] = useState(!useReducedMotion());
  const [height, setHeight] = useState(0);
  const lastGoal = useRef(0);
  const front = useSharedValue(0);
  const base = useSharedValue(0);
  const timers = useTimers();
  const advancing = running && !paused;

  // Runs again when the answer grows. Only a goal further down restarts the front, from where it
  // is now; an equal or smaller height leaves the current run alone.
  useEffect(() => {
    const goal = height + EDGE;
    if (!advancing || height === 0 || goal <= lastGoal.current) return;
    lastGoal.current = goal;
    const travelMs = ((goal - front.get()) / POINTS_PER_SECOND) * 1000;
    const duration = Math.min(MAX_MS, Math.max(MIN_MS, travelMs));
    // Waits one more unit, so that a block reached at the very end can finish its fade. A run
    // replaced by a longer one ends unfinished and doesn't get here.
    const arrive = () => timers.later(() => setRunning(false), UNIT_MS);
    front.set(
      withTiming(goal, { duration, easing: FRONT_EASING }, (finished) => {
        if (finished) scheduleOnRN(arrive);
      }),
    );
  }, [advancing, height, front, timers]);

  // Ends the reveal even if no height is ever measured. A pause clears the timer, and it starts
  // anew afterwards.
  useEffect(() => {
    if (!advancing) return undefined;
    const timer = setTimeout(() => setRunning(false), SAFETY_MS);
    return () => clearTimeout(timer);
  }, [advancing]);

  // Reads the latest `onDone` without making it a dependency, so a new function doesn't report the
  // end twice.
  const done = useEffectEvent(() => onDone?.());
  useEffect(() => {
    // Without motion nothing runs, but an answer that is still covered hasn't appeared either.
    if (play && !running && !paused) done();
  }, [play, running, paused]);

  return (
    <View
      style={style}
      testID={testID}
      onLayout={({ nativeEvent }) => running && setHeight(nativeEvent.layout.height)}
    >
      <RevealContext value={running ? { front, base, surface } : null}>{children}</RevealContext>
    </View>
  );
}
