import type { TextProps } from 'react-native';

/** A single line that shrinks to fit, down to a minimum scale, and is truncated only then. */
export type FittingTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'> & {
  minimumFontScale: number;
};
