/*
 * On native the root is the gesture library's own root view, used unchanged.
 */
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { GestureRootType } from './gestureRoot.types';

export const GestureRoot: GestureRootType = GestureHandlerRootView;
