import type { BalancedLines } from './balancedLines.types';

export const balancedLines: BalancedLines = { textBreakStrategy: 'balanced' };
