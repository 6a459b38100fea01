import { useSyncExternalStore } from 'react';
import type { CommentsController } from './commentsController';
import { pinsOf, type Pin, type PinSurface } from './drafts';

/** One widget's pins. Typing in another widget's bubble doesn't re-render the caller. */
export function usePins(
  { state }: CommentsController,
  widgetId: string,
  surface: PinSurface,
): Pin[] {
  const json = useSyncExternalStore(state.subscribe, () =>
    JSON.stringify(pinsOf(state.get(), widgetId, surface)),
  );
  return JSON.parse(json) as Pin[];
}
