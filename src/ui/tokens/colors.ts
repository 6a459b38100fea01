/**
 * The client's colours. Widget documents read each of them as a CSS property of the same name, so names,
 * values and order are part of what the service's widgets rely on.
 */
export const colors = {
  brand: '#2E45F0',
  brandPressed: '#1D2FB8',
  brandSoft: '#EBEEFF',
  bg: '#F4F5FA',
  card: '#FFFFFF',
  line: '#E5E8F2',
  text: '#12172B',
  textSecondary: '#565D73',
  textTertiary: '#687086',
  ok: '#0E9F74',
  okSoft: '#E2F5EC',
  warn: '#DB8A18',
  warnInk: '#A8650A',
  warnSoft: '#FBF1DF',
  bad: '#DE4A56',
  badSoft: '#FDEFEF',
  splashDeep: '#070B1C',
  splashMid: '#0B1230',
  splashTop: '#131D48',
  splashInk: '#EDF1FF',
  widgetDark: '#10162E',
  widgetDark2: '#1A2247',
  widgetGlow: '#5F74E8',
} as const;

/** The colour towards which the text of a highlighted passage is mixed. */
export const HIGHLIGHT_INK = colors.warnInk;

const PRESS_GREY = '#767C96';
export const searchFill = withAlpha(PRESS_GREY, 0.14);
export const pressedFill = withAlpha(PRESS_GREY, 0.1);
/** @public For layouts with a pointer; on a phone nothing hovers. */
export const hoverFill = withAlpha(PRESS_GREY, 0.08);

/** The text colour over report slides, by the slide's tone. */
export const STORY_INK = { light: '#25283d', dark: '#f6f5fa' } as const;

export const chevronColor = '#B5BACB';

export const SWITCH_COLORS = {
  trackColor: { true: colors.brand, false: colors.line },
  thumbColor: '#fff',
} as const;

/** A colour of the form "#RRGGBB" made translucent. */
export function withAlpha(color: string, alpha: number): string {
  return `rgba(${[...channels(color), alpha].join(', ')})`;
}

/** The mix of two colours of the form "#RRGGBB" with the share `t` of the second. */
export function mixColors(from: string, to: string, t: number): string {
  const share = Number.isFinite(t) ? Math.min(1, Math.max(0, t)) : 0;
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value * (1 - share) + (target[index] ?? 0) * share),
  );
  return (
    '#' +
    mixed
      .map((value) => value.toString(16).padStart(2, '0'))
      .join('')
      .toUpperCase()
  );
}

function channels(color: string): number[] {
  const value = Number.parseInt(color.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}
