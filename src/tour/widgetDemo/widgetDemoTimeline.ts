import { fadeWindow, range, smoothRange } from '@/lib/easing';

export const WIDGET_DEMO_DURATION_MS = 13_800;
export const WIDGET_DEMO_EXIT_DURATION_MS = 760;
export const WIDGET_DEMO_HANDOFF_DELAY_MS = 590;

export const WIDGET_DEMO_CANVAS = { width: 382, height: 410 };

export type WidgetDemoPhase = 'input' | 'building' | 'ready';

export type WidgetDemoState = ReturnType<typeof getWidgetDemoState>;

/** The progress of every part of the widget demo at a time in ms. */
export function getWidgetDemoState(time: number) {
  'worklet';
  const phase: WidgetDemoPhase = time >= 10_550 ? 'ready' : time >= 5850 ? 'building' : 'input';
  return {
    phase,
    /** 1 while the logo core is on the orbit centre, 0 once it has landed on the prompt card. */
    handoffCore: 1 - smoothRange(time, 0, 420),
    input: fadeWindow(time, 0, 400, 5700, 6400),
    typing: range(time, 600, 5100),
    keyboard: fadeWindow(time, 80, 480, 5500, 6200),
    building: fadeWindow(time, 5850, 6500, 10_500, 11_250),
    stepOne: smoothRange(time, 6250, 7250),
    stepTwo: smoothRange(time, 7450, 8950),
    stepThree: smoothRange(time, 8950, 10_150),
    progress: smoothRange(time, 6250, 10_150),
    ready: smoothRange(time, 10_450, 11_400),
    chart: smoothRange(time, 10_950, 12_100),
    inputCopy: fadeWindow(time, 40, 320, 5650, 6300),
    buildingCopy: fadeWindow(time, 5850, 6450, 10_450, 11_200),
    readyCopy: smoothRange(time, 10_550, 11_400),
    cta: smoothRange(time, 12_600, 13_100),
  };
}
