import type { InertProps } from './inertProps.types';

// The one attribute that also keeps the keyboard out.
export const inertProps = { inert: true } as InertProps;
