/**
 * Keeps the tour's steps in playing order, so `nextStep` is an index lookup.
 */
const TOUR_STEPS = ['orbit', 'overview', 'widget', 'chat'] as const;

export type TourStep = (typeof TOUR_STEPS)[number];

/** Undefined after the last step. */
export function nextStep(step: TourStep): TourStep | undefined {
  return TOUR_STEPS[TOUR_STEPS.indexOf(step) + 1];
}
