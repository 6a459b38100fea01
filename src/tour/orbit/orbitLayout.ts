export const ORBIT_TAU = 2 * Math.PI;

export const ORBIT_EXIT_DURATION_MS = 4100;
/** By this time after the press the last orb has collapsed into the core. */
const ORBIT_VISUAL_COLLAPSE_COMPLETE_MS = 2220;
const ORBIT_HANDOFF_PAUSE_MS = 300;
export const ORBIT_HANDOFF_DELAY_MS = ORBIT_VISUAL_COLLAPSE_COMPLETE_MS + ORBIT_HANDOFF_PAUSE_MS;

/** Under a given time, the moment at which Start counts as pressed. */
export const ORBIT_DEMO_START_PRESS_MS = 6200;
export const ORBIT_DEMO_HANDOFF_MS = ORBIT_DEMO_START_PRESS_MS + ORBIT_HANDOFF_DELAY_MS;

export const START_BUTTON_HEIGHT = 50;

/**
 * The inner and the outer orbit. Radii are shares of the window's width and the scene's height; the rest are
 * cycles per loop, all whole, so that nothing jumps when the loop wraps.
 */
export const ORBITS = [
  { radiusX: 0.328, radiusY: 0.214, turns: 2, drift: 5, breathing: 14, swayX: 11, swayY: 9 },
  { radiusX: 0.573, radiusY: 0.374, turns: 1, drift: 3, breathing: 9, swayX: 7, swayY: 5 },
] as const;

export type OrbitDefinition = {
  orbit: 0 | 1;
  /** The angle at the start of the loop, in radians. */
  phase: number;
  /** The diameter in a window 430 wide. */
  size: number;
};

export type OrbitLayout = ReturnType<typeof getOrbitLayout>;

export function getOrbitLayout(width: number, height: number, bottomInset: number) {
  const footerBottom = Math.max(43, bottomInset + 18);
  const space = height - footerBottom - START_BUTTON_HEIGHT;
  const copyTop = Math.max(330, Math.min(1.54 * width, 662, space - 124));
  const sceneHeight = Math.min(1.53 * width, 658, copyTop);
  return { footerBottom, copyTop, centerY: copyTop / 2, sceneHeight };
}

/** Where an orb is on its orbit, in radians, clockwise. */
export function getOrbitAngle(definition: OrbitDefinition, index: number, loopProgress: number) {
  'worklet';
  const { turns, drift } = ORBITS[definition.orbit];
  const loop = loopProgress * ORBIT_TAU;
  return definition.phase + loop * turns + 0.024 * Math.sin(loop * drift + 1.73 * index);
}
