/*
 * Exports a table without entries; it defines no text keys.
 */
import { table } from '../table';

export const onboarding = table({});
