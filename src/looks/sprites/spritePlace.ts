import { PixelRatio } from 'react-native';
import { AGENT_ICON_SHEETS, AGENT_ICON_TIER_SHEETS } from './sheets';

/** The sizes that have small sheets of their own; anything larger comes from `AGENT_ICON_SHEETS`. */
const AGENT_ICON_TIERS = [36, 52] as const;
const AGENT_ICON_TIER_GRID = 4;
export const AGENT_ICON_SHEET_GRID = 2;

export function tierFor(size: number) {
  return AGENT_ICON_TIERS.find((tier) => tier >= size);
}

export function sheetScale(): 2 | 3 {
  return PixelRatio.get() > 2.5 ? 3 : 2;
}

/** The sheet that holds an icon, and where to put it so that the icon fills a clip of `size`. */
export function spritePlace(n: number, size: number) {
  const tier = tierFor(size);
  const sheets = tier ? AGENT_ICON_TIER_SHEETS[tier][sheetScale()] : AGENT_ICON_SHEETS;
  const grid = tier ? AGENT_ICON_TIER_GRID : AGENT_ICON_SHEET_GRID;
  const cell = n % grid ** 2;
  return {
    key: `${tier ?? 'h'}:${size}`,
    load: sheets[Math.floor(n / grid ** 2)],
    frame: {
      width: size * grid,
      height: size * grid,
      left: -(cell % grid) * size,
      top: -Math.floor(cell / grid) * size,
    },
  };
}
