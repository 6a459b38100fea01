import { Platform, type TextStyle } from 'react-native';

/** The style of a multiline field that is as tall as its text. Android's are by themselves. */
export const GROWS_WITH_TEXT = (
  Platform.OS === 'web' ? { fieldSizing: 'content' } : {}
) as TextStyle;
