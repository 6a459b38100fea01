import type { OwnColors } from './ownColors.types';

export const ownColors: OwnColors = {};
