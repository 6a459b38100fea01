import type { TextProps } from 'react-native';

/** For short headings: lines of about equal length, without an orphan word. */
export type BalancedLines = Pick<TextProps, 'style' | 'textBreakStrategy'>;
