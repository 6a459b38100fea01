/*
 * Only trims the setting; a leading "/" gets no origin here.
 */
import type { ResolveServiceAddress } from './serviceAddress.types';

export const resolveServiceAddress: ResolveServiceAddress = (setting) => setting.trim();
