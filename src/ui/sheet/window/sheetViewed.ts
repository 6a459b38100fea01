import { useEffect } from 'react';
import { track } from '@/analytics/analytics';

/** Tracks a view of a named sheet. */
export function useSheetViewed(sheet: string | undefined) {
  useEffect(() => {
    if (sheet) track('sheet_viewed', { sheet });
  }, [sheet]);
}
