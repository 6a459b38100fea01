import type { InertProps } from './inertProps.types';

// `inert` is the only attribute that also blocks keyboard focus.
export const inertProps = { inert: true } as InertProps;
