import { haptics } from '@/platform/input/haptics';

/** For every press of a button, row, chip or tab. */
export const tap = haptics.soft;
export const light = haptics.light;
/** A drag that picks something up, or a long press. */
export const press = haptics.medium;
export const heavy = haptics.heavy;
/** Moving through choices. */
export const selection = haptics.selection;
export const success = haptics.success;
export const failure = haptics.failure;
