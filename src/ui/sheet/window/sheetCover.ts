import { createContext, use, useEffect, useEffectEvent } from 'react';

type Cover = (close: (() => void) | null) => void;

/** Registers an overlay that gets the back key before its sheet; a no-op outside one. */
export const SheetCoverContext = createContext<Cover>(() => {});

/** Makes the sheet below inert, and sends the back key to `onBack` instead. */
export function useCoverSheet(onBack: () => void) {
  const cover = use(SheetCoverContext);
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    cover(() => goBack());
    return () => cover(null);
  }, [cover]);
}
