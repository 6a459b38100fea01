import { createStore } from '@/lib/state/store';
import type { SourceFrame } from '../feed/sourceFrame';
import type { SurfaceGradient } from '../host/backgrounds/widgetBackground';

/** What a tapped card hands to its full-screen detail. */
export type WidgetDetailTarget = {
  id: string;
  title: string;
  detailHtml: string;
  /** An image of the card; empty when none was taken. */
  snapshotUri: string;
  frame: SourceFrame;
  sourcePaddingTop: number;
  dark: boolean;
  surfaceGradient?: SurfaceGradient;
  /** Moves the screen reader's focus back to the card. */
  restoreFocus: () => void;
};

type DetailState = { target: WidgetDetailTarget | null; sourceRevealed: boolean };

const CLOSED: DetailState = { target: null, sourceRevealed: false };

export type WidgetDetailStore = ReturnType<typeof createWidgetDetailStore>;

/** Which widget of a feed is open, and whether its card is still veiled. */
export function createWidgetDetailStore() {
  const store = createStore(CLOSED);
  return {
    ...store,
    open: (target: WidgetDetailTarget) => store.set({ target, sourceRevealed: false }),
    close: () => store.set(CLOSED),
    /** Replaces parts of the open target without restarting its entrance. */
    update(changes: Partial<WidgetDetailTarget>) {
      const { target, sourceRevealed } = store.get();
      if (target) store.set({ target: { ...target, ...changes }, sourceRevealed });
    },
    releaseSource: () => store.set({ ...store.get(), sourceRevealed: true }),
  };
}

export function shouldHideDetailSource(
  targetId: string | null,
  slotId: string,
  sourceRevealed: boolean,
): boolean {
  return targetId === slotId && !sourceRevealed;
}
