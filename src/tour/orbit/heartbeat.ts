import { range } from '@/lib/easing';

/** The strength of the beat over one cycle: a full beat, a weaker one, then rest. */
export function heartbeatAmount(cycle: number): number {
  'worklet';
  const phase = cycle - Math.floor(cycle);
  const first = range(phase, 0, 0.09) - range(phase, 0.09, 0.2);
  const second = range(phase, 0.27, 0.35) - range(phase, 0.35, 0.47);
  return first + 0.54 * second;
}

/** The progress of a wave that spreads during one stretch of the cycle; 0 outside it. */
export function heartbeatWave(cycle: number, start: number, length: number): number {
  'worklet';
  const phase = cycle - Math.floor(cycle);
  return phase < start || phase > start + length ? 0 : (phase - start) / length;
}
