/*
 * Looks up the native widgets module, and yields null instead of throwing where a build lacks it.
 */
import { requireOptionalNativeModule } from 'expo';
import type { WidgetsModule } from './widgetsModule.types';

export const widgetsModule = requireOptionalNativeModule<WidgetsModule>('PelmoraWidgets');
