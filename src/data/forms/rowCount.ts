import { fmtNumber } from '@/i18n/numbers';
import type { Translate } from '@/i18n/translate';

/** "2 480 000 rows". The plural form is chosen by the bare number, so the digits are grouped afterwards. */
export function rowCount(n: number, t: Translate): string {
  return t('csrc.rows', { n }).replace(String(n), fmtNumber(n));
}
