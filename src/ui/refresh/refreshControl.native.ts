/*
 * On native, the platform's own control does the pulling.
 */
import { RefreshControl as PlatformRefreshControl } from 'react-native';
import type { RefreshControlType } from './refreshControl.types';

export const RefreshControl: RefreshControlType = PlatformRefreshControl;
