import type { TextProps } from 'react-native';

/** For texts of few words in large letters: lines of about the same length, and no word left alone. */
export type BalancedLines = Pick<TextProps, 'style' | 'textBreakStrategy'>;
