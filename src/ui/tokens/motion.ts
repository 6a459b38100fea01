/** The spring of everything that moves by itself: it settles without overshoot. */
export const SPRING = { duration: 420, dampingRatio: 1 } as const;
