import type { ViewProps } from 'react-native';

/**
 * A view that transitions to each new transform and opacity from its current values. The initial values don't
 * animate. `curve` replaces the usual easing by its values at equal steps.
 */
export type GlidingViewProps = ViewProps & { ms: number; curve?: readonly number[] };
