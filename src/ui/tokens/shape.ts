import type { ViewStyle } from 'react-native';
import { colors } from './colors';

/** Corner radii; 100 is round at any height that buttons and pills reach. */
export const radii = { card: 20, button: 100, control: 16, pill: 100 } as const;

export const absoluteFill = { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 } as const;

export const cardBase = {
  backgroundColor: colors.card,
  borderRadius: radii.card,
  borderWidth: 1,
  borderColor: colors.line,
} as const;

export const rowCard = { ...cardBase, flexDirection: 'row', gap: 12, padding: 12 } as const;

/** The round back and close buttons of pushed screens. */
export const iconCircleBtn = {
  ...cardBase,
  width: 44,
  height: 44,
  borderRadius: 22,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** The frame of a widget card, or of a preview of it drawn at a scale. */
export function islandFrame(height: number, scale = 1): ViewStyle {
  return { height, borderRadius: radii.card * scale, overflow: 'hidden' };
}

export const whiteFieldShadow =
  '0 10px 26px -10px rgba(27, 40, 96, 0.28), 0 1px 3px rgba(18, 23, 43, 0.06), ' +
  'inset 0 0 0 0.5px rgba(18, 23, 43, 0.07)';

/** The size and corners of a round view. */
export function disc(diameter: number) {
  return { width: diameter, height: diameter, borderRadius: diameter / 2 };
}
