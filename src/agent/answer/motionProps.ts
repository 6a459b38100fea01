import type { MotionReport } from '@/ui/motion/motionMeter';

/** A measured animation as the properties of an analytics event. */
export function motionProps({
  durationMs,
  uiFrames,
  uiDropped,
  uiWorstMs,
  jsWorstMs,
}: MotionReport) {
  return {
    duration_ms: durationMs,
    ui_frames: uiFrames,
    ui_dropped: uiDropped,
    ui_worst_ms: uiWorstMs,
    js_worst_ms: jsWorstMs,
  };
}
