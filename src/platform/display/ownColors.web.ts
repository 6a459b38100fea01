import type { OwnColors } from './ownColors.types';

export const ownColors = { forcedColorAdjust: 'none' } as OwnColors;
