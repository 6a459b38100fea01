type Spring = { stiffness: number; damping: number; mass: number };

const STEPS = 24;

/** How far an underdamped spring has come from 0 to 1, at equal steps of `ms`. It ends at 1. */
export function springCurve({ stiffness, damping, mass }: Spring, ms: number): number[] {
  const decay = damping / (2 * mass);
  const frequency = Math.sqrt(stiffness / mass - decay ** 2);
  return Array.from({ length: STEPS + 1 }, (_, step) => {
    const seconds = (ms * step) / STEPS / 1000;
    const turn = frequency * seconds;
    const swing = Math.cos(turn) + (decay / frequency) * Math.sin(turn);
    return step === STEPS ? 1 : Number((1 - Math.exp(-decay * seconds) * swing).toFixed(4));
  });
}
