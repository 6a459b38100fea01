const PALETTE = [
  'var(--pelmora-chart-1,#7899ff)',
  'var(--pelmora-chart-2,#56dca0)',
  'var(--pelmora-chart-3,#ffb45e)',
  'var(--pelmora-chart-4,#a98cff)',
  'var(--pelmora-chart-5,#ea6f82)',
  'var(--pelmora-chart-6,#63cbd4)',
] as const;

const TONES = new Map<string | undefined, string>([
  ['positive', 'var(--ok,#20a778)'],
  ['warning', 'var(--warn,#d18416)'],
  ['negative', 'var(--bad,#ce5264)'],
  ['muted', 'var(--text-tertiary,#8f99b7)'],
]);

export const SECONDARY_TEXT = 'var(--text-secondary,#6d7690)';
export const TERTIARY_TEXT = 'var(--text-tertiary,#8f99b7)';
/** The stroke that separates adjacent shapes. */
export const CARD_COLOR = 'var(--card,#fff)';

/** Keeps a text readable where it crosses lines and shapes. */
export const TEXT_HALO = {
  stroke: 'var(--card,#12182f)',
  'stroke-width': 3,
  'paint-order': 'stroke',
} as const;

/** The colour that a tone stands for, else the palette's colour at this position. */
export function color(index: number, tone?: string): string {
  return TONES.get(tone) ?? PALETTE[index % PALETTE.length] ?? PALETTE[0];
}
