import type { TextProps } from 'react-native';

/** One line that becomes smaller where it is too long, down to a share of its size, and is cut only then. */
export type FittingTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'> & {
  minimumFontScale: number;
};
