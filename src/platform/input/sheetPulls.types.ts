import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/**
 * A ref for the content of a sheet that a gesture pulls down. While enabled, pulling a list that is at its top is left
 * to the gesture: browsers take every swipe on a list for themselves, even one that can't move it.
 */
export type UseSheetPulls = (enabled: boolean) => RefObject<HostInstance | null>;
