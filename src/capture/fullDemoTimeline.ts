import { AI_CHAT_DEMO_DURATION_MS } from '@/tour/chatDemo/aiChatDemoTimeline';
import { ORBIT_DEMO_HANDOFF_MS } from '@/tour/orbit/orbitLayout';
import { OVERVIEW_DURATION_MS, OVERVIEW_HANDOFF_DELAY_MS } from '@/tour/overview/overviewTimeline';
import type { TourStep } from '@/tour/tourSteps';
import {
  WIDGET_DEMO_DURATION_MS,
  WIDGET_DEMO_HANDOFF_DELAY_MS,
} from '@/tour/widgetDemo/widgetDemoTimeline';

// The tour as somebody sees it who presses each button the moment its scene ends.
export const FULL_DEMO_ORBIT_END_MS = ORBIT_DEMO_HANDOFF_MS;
export const FULL_DEMO_OVERVIEW_END_MS =
  FULL_DEMO_ORBIT_END_MS + OVERVIEW_DURATION_MS + OVERVIEW_HANDOFF_DELAY_MS;
export const FULL_DEMO_WIDGET_END_MS =
  FULL_DEMO_OVERVIEW_END_MS + WIDGET_DEMO_DURATION_MS + WIDGET_DEMO_HANDOFF_DELAY_MS;
export const FULL_DEMO_DURATION_MS = FULL_DEMO_WIDGET_END_MS + AI_CHAT_DEMO_DURATION_MS;

export type TourFrame = { step: TourStep; timeMs: number };

/** The scene at a time of the whole film, and that scene's own time. */
export function fullDemoFrame(filmMs: number): TourFrame {
  const time = Math.max(0, Math.min(FULL_DEMO_DURATION_MS, filmMs));
  if (time < FULL_DEMO_ORBIT_END_MS) return { step: 'orbit', timeMs: time };
  if (time < FULL_DEMO_OVERVIEW_END_MS)
    return { step: 'overview', timeMs: time - FULL_DEMO_ORBIT_END_MS };
  if (time < FULL_DEMO_WIDGET_END_MS)
    return { step: 'widget', timeMs: time - FULL_DEMO_OVERVIEW_END_MS };
  return { step: 'chat', timeMs: time - FULL_DEMO_WIDGET_END_MS };
}
