export const SAMPLE_MS = 100;
export const WAVE_HEIGHT = 38;
const CAPACITY = 64;

export type Waveform = {
  /** Levels from 0 to 1, oldest first; the last is the live one. */
  samples: number[];
  /** The share of a sample period that has passed since the last scroll step. */
  phase: number;
};

export function levelFromMetering(decibels: number | undefined): number {
  'worklet';
  if (decibels === undefined || !Number.isFinite(decibels)) return 0;
  return Math.min(1, Math.max(0, (decibels + 55) / 45)) ** 0.8;
}

export function initialWaveform(): Waveform {
  'worklet';
  return { samples: Array<number>(CAPACITY).fill(0), phase: 0 };
}

/** Scrolls one step per sample period; a late frame scrolls two at most. */
export function advanceWaveform(wave: Waveform, level: number, elapsedMs: number): Waveform {
  'worklet';
  let phase = wave.phase + Math.min(2 * SAMPLE_MS, Math.max(0, elapsedMs)) / SAMPLE_MS;
  const samples = wave.samples.slice(0, -1);
  samples.push(level);
  // Frame times that add up to a whole period may fall just short of 1.
  while (phase >= 0.999999) {
    samples.shift();
    samples.push(level);
    phase = Math.max(0, phase - 1);
  }
  return { samples, phase };
}

/** One capsule per bar, the newest at the right; each blends into its neighbour as the phase runs. */
export function waveformPath({ samples, phase }: Waveform, width: number, dotsOnly = false) {
  'worklet';
  const count = Math.min(56, Math.max(6, Math.floor(width / 7)));
  let path = '';
  for (let bar = 0; bar < count; bar++) {
    const index = CAPACITY - 1 - count + bar;
    const level = dotsOnly
      ? 0
      : (samples[index] ?? 0) * (1 - phase) + (samples[index + 1] ?? 0) * phase;
    const radius = 1.8 + 0.9 * level;
    const left = ((bar + 0.5) * width) / count - radius;
    const top = WAVE_HEIGHT / 2 - 13 * level;
    const bottom = WAVE_HEIGHT / 2 + 13 * level;
    const cap = `a${radius} ${radius} 0 0 1`;
    path += `M${left.toFixed(2)} ${top.toFixed(2)}${cap} ${2 * radius} 0`;
    path += `V${bottom.toFixed(2)}${cap} ${-2 * radius} 0Z`;
  }
  return path;
}
