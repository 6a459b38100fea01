/** The default spring: it settles without overshoot. */
export const SPRING = { duration: 420, dampingRatio: 1 } as const;
