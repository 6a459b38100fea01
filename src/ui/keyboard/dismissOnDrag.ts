import { Platform } from 'react-native';

/**
 * For `keyboardDismissMode`. With "on-drag", react-native-web blurs the field at every scroll event, also at one that
 * shrinking content or the browser's own scrolling to the focused field causes.
 */
export const DISMISS_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';
