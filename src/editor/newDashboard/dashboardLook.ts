import { DEFAULT_ACCENT } from '@/looks/color/generatedPalette';

/** The colours of a new dashboard's widgets; not the look of its tile in the picker. */
export type DashboardLook = { accent: string };

export const DEFAULT_LOOK: DashboardLook = { accent: DEFAULT_ACCENT };

export const LOOK_ACCENTS = [
  { value: DEFAULT_ACCENT, nameKey: 'dash.look.accentBlue' },
  { value: '#7C3AED', nameKey: 'dash.look.accentViolet' },
  { value: '#0891B2', nameKey: 'dash.look.accentTeal' },
  { value: '#0E9F6E', nameKey: 'dash.look.accentGreen' },
  { value: '#EA7A0C', nameKey: 'dash.look.accentOrange' },
  { value: '#E11D74', nameKey: 'dash.look.accentPink' },
  { value: '#E5484D', nameKey: 'dash.look.accentRed' },
  { value: '#3B4256', nameKey: 'dash.look.accentGraphite' },
] as const;

/** Nothing for the default accent, which the service applies by itself. */
export function lookToAppearance({ accent }: DashboardLook) {
  return accent.toUpperCase() === DEFAULT_ACCENT ? undefined : { theme: 'alternate', accent };
}

/** The ends of a gradient at a CSS angle, as fractions of its box. */
export function gradientPoints(angle: number) {
  const radians = ((angle - 90) * Math.PI) / 180;
  const x = Math.cos(radians) / 2;
  const y = Math.sin(radians) / 2;
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}
