/*
 * Turns one film time into a tour step and that step's own time, and draws the scene at exactly
 * that moment. A time of 9000 ms, for example, gives the overview at 280 ms, since the orbit ends
 * at 8720. With no time set the film stands at 0.
 */
import { pageParameter } from '@/platform/system/launchSettings';
import { OVERVIEW_DURATION_MS } from '@/tour/overview/overviewTimeline';
import TourScene from '@/tour/TourScene';
import { useCaptureClock } from './captureClock';
import { DemoRoot } from './CaptureRoot';
import { fullDemoFrame, type TourFrame } from './fullDemoTimeline';
import { useCaptureReady } from './useCaptureReady';

/**
 * The overview at its full duration, so its end state; `screen=overview` picks it and ignores the
 * clock.
 */
const OVERVIEW_STILL: TourFrame = { step: 'overview', timeMs: OVERVIEW_DURATION_MS };

/** The whole tour as one film. Only the capture tool's clock moves it. */
export default function TrainingDemoCaptureApp() {
  const time = useCaptureClock('__setTrainingDemoTime') ?? 0;
  const frame = pageParameter('screen') === 'overview' ? OVERVIEW_STILL : fullDemoFrame(time);
  return (
    <DemoRoot ready={useCaptureReady('ru')}>
      <TourScene step={frame.step} debugTimeMs={frame.timeMs} onDone={() => {}} />
    </DemoRoot>
  );
}
