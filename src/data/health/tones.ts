import { colors } from '@/ui/tokens/colors';
import { WARN_TEXT } from '../status/StatusLine';
import type { HealthKind } from './health';

/** `solid` for dots and bars, `soft` for backgrounds, `ink` for text on them. */
export const TONES: Record<HealthKind, { solid: string; soft: string; ink: string }> = {
  bad: { solid: colors.bad, soft: colors.badSoft, ink: colors.bad },
  stale: { solid: colors.warn, soft: colors.warnSoft, ink: WARN_TEXT },
  sync: { solid: colors.brand, soft: colors.brandSoft, ink: colors.brand },
  ok: { solid: colors.ok, soft: colors.okSoft, ink: colors.ok },
};
