import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';

const SHEET_SPRING = {
  damping: 32,
  stiffness: 310,
  mass: 0.9,
  overshootClamping: true,
};
/** The last pixels take as long as all the others, and until it rests a closing sheet takes every press. */
const ENERGY_AT_REST = { [0]: 1e-6, [-1]: 1e-4 };

/** The offset before the first layout: below any screen. */
const OFFSCREEN = 5000;

export type SheetMotion = {
  /** -1 closed, 0 open. */
  position: SharedValue<number>;
  height: SharedValue<number>;
  /** Springs to `end`; `velocity` is in sheet heights per second. */
  settle: (end: -1 | 0, velocity?: number) => void;
};

type Rests = { open: boolean; onOpened: () => void; onClosed: () => void };

export function useSheetMotion({ open, onOpened, onClosed }: Rests) {
  const position = useSharedValue(-1);
  const height = useSharedValue(0);
  const [laidOut, setLaidOut] = useState(false);
  /** How often a drag has sprung the sheet back after it was asked to close; each time it closes again. */
  const [interruptedCloses, setInterruptedCloses] = useState(0);
  const rests = useStableCallback((end: -1 | 0) => {
    if (end === -1) onClosed();
    else if (open) onOpened();
    else setInterruptedCloses((count) => count + 1);
  });

  const settle: SheetMotion['settle'] = (end, velocity = 0) => {
    'worklet';
    position.set(
      withSpring(
        end,
        { ...SHEET_SPRING, energyThreshold: ENERGY_AT_REST[end], velocity },
        (finished) => {
          if (finished) scheduleOnRN(rests, end);
        },
      ),
    );
  };

  const start = useStableCallback(settle);
  useEffect(() => {
    if (!open) start(-1);
    else if (laidOut) start(0);
  }, [open, laidOut, interruptedCloses, start]);

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    height.set(nativeEvent.layout.height);
    setLaidOut(true);
  }

  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: -position.get() * (height.get() || OFFSCREEN) }],
  }));

  return { motion: { position, height, settle }, onLayout, sliding };
}
