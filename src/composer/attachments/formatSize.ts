import { fmtDecimal, NBSP } from '@/i18n/numbers';
import { t } from '@/i18n/translate';

/** "12 KB" or "1.5 MB" in the current language; empty for an unknown size. */
export function formatSize(bytes?: number | null): string {
  if (!bytes) return '';
  const kb = bytes / 1024;
  if (kb < 1000) return Math.max(1, Math.round(kb)) + NBSP + t('chat.unitKb');
  return fmtDecimal(kb / 1024) + NBSP + t('chat.unitMb');
}
