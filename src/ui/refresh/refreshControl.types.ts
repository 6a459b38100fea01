import type { ComponentType } from 'react';
import type { RefreshControlProps } from 'react-native';

/** Wraps a scrolling list, which hands itself over, and asks for a refresh when it is pulled down. */
export type RefreshControlType = ComponentType<RefreshControlProps>;
