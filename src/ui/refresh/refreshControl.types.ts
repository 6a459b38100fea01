import type { ComponentType } from 'react';
import type { RefreshControlProps } from 'react-native';

/** Wraps the scroll view, which passes itself as children, and requests a refresh when pulled. */
export type RefreshControlType = ComponentType<RefreshControlProps>;
