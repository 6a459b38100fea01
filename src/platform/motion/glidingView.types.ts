import type { ViewProps } from 'react-native';

/**
 * A view that transitions to each new transform and opacity from its current values. The initial values don't
 * animate.
 */
export type GlidingViewProps = ViewProps & { ms: number };
