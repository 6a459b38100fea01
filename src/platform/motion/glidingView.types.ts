import type { ViewProps } from 'react-native';

/**
 * A view that goes on to its newest transform and opacity from wherever it is at that moment, instead of jumping
 * there. The first ones that it gets it simply has.
 */
export type GlidingViewProps = ViewProps & { ms: number };
