import { useEffect } from 'react';
import { track } from '../../../analytics/analytics';

/** Counts the showing of a sheet that has a name. */
export function useSheetViewed(sheet: string | undefined) {
  useEffect(() => {
    if (sheet) track('sheet_viewed', { sheet });
  }, [sheet]);
}
