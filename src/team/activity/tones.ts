/*
 * Gives each activity group a main and a soft colour; the `Record` type rejects a group without an
 * entry.
 */
import { colors } from '@/ui/tokens/colors';
import type { ActivityGroup } from './events';

export const ACTIVITY_TONES: Record<ActivityGroup, { color: string; soft: string }> = {
  dashboards: { color: colors.brand, soft: colors.brandSoft },
  chat: { color: '#7C4DDB', soft: '#F0EAFD' },
  reports: { color: colors.ok, soft: colors.okSoft },
  team: { color: colors.warn, soft: colors.warnSoft },
  app: { color: '#B4B9CB', soft: colors.line },
};
