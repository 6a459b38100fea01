/*
 * Gives browsers null, cast so that callers' optional calls still type-check.
 */
import type { WidgetsModule } from './widgetsModule.types';

export const widgetsModule = null as WidgetsModule | null;
