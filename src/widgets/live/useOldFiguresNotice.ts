import { useEffect, useRef } from 'react';
import { useT } from '@/i18n/translate';
import { patchStore } from '@/lib/state/patchStore';
import { useStoreSelector, type Store } from '@/lib/state/store';
import { showToast } from '@/ui/feedback/toast';
import { onAppActiveChange } from '@/ui/timing/appActive';
import type { LoadedWidgets } from './widgetLoader';

/** Says that the figures on screen are old and can't be refreshed, once for each return to the client. */
export function useOldFiguresNotice(loaded: Store<LoadedWidgets>, isShown: boolean) {
  const t = useT();
  const outdated = useStoreSelector(loaded, (state) => state.outdated === true);
  const wasTold = useRef(false);

  useEffect(
    () => onAppActiveChange((active) => active && patchStore(loaded, { outdated: false })),
    [loaded],
  );

  useEffect(() => {
    if (outdated && !isShown) return;
    if (outdated && !wasTold.current) showToast(t('common.refreshFailed'), 'bar', 'error');
    wasTold.current = outdated;
  }, [outdated, isShown, t]);
}
