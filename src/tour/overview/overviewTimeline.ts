import { smoothRange } from '@/lib/easing';

export const OVERVIEW_DURATION_MS = 3400;
export const OVERVIEW_EXIT_DURATION_MS = 860;
export const OVERVIEW_HANDOFF_DELAY_MS = 860;

export type OverviewState = ReturnType<typeof getOverviewState>;

/** The progress of every part of the overview at a time in ms. */
export function getOverviewState(time: number) {
  'worklet';
  return {
    /** 1 while the logo core is on the orbit centre, 0 once it sits in the engine slot. */
    handoffCore: 1 - smoothRange(time, 100, 820),
    header: smoothRange(time, 280, 900),
    panel: smoothRange(time, 100, 760),
    sources: smoothRange(time, 620, 1140),
    feedLine: smoothRange(time, 930, 1360),
    engineCopy: smoothRange(time, 820, 1320),
    resultLine: smoothRange(time, 1180, 1600),
    firstResult: smoothRange(time, 1430, 1920),
    secondResult: smoothRange(time, 1780, 2270),
    thirdResult: smoothRange(time, 2130, 2620),
    cta: smoothRange(time, 2820, 3320),
  };
}
