import type { TextStyle } from 'react-native';
import type { BalancedLines } from './balancedLines.types';

const style: TextStyle & { textWrap: string } = { textWrap: 'balance' };

export const balancedLines: BalancedLines = { style };
