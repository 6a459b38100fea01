import { createContext, use, useEffect, useEffectEvent } from 'react';

type Cover = (close: (() => void) | null) => void;

/** Takes what lies over a sheet and gets the back key first; outside of sheets nobody does. */
export const SheetCoverContext = createContext<Cover>(() => {});

/** Keeps the sheet below from fingers, keyboard and readers, and calls `onBack` in its place. */
export function useCoverSheet(onBack: () => void) {
  const cover = use(SheetCoverContext);
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    cover(() => goBack());
    return () => cover(null);
  }, [cover]);
}
