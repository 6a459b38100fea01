/*
 * Connects a scroll view to a restorer that decides when to jump and which offsets count. Both
 * heights are fed to it as they become known, because the goal depends on the two together, and a
 * drag by the user ends the restoring.
 */
import { useRef, useState, type ComponentProps } from 'react';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { createScrollRestorer } from './scrollRestorer';

export type ScrollMemory = { initialScrollY?: number; onScrollY?: (y: number) => void };

type Props = ScrollMemory &
  Pick<ComponentProps<typeof SheetScroll>, 'children' | 'contentContainerStyle'>;

/** A sheet's scroll view that comes back to where the user left it. */
export function RestoringSheetScroll({ initialScrollY = 0, onScrollY, ...props }: Props) {
  const view = useRef<ScrollViewHandle>(null);
  // Kept from the first render, so a parent that passes the remembered offset back in doesn't move
  // the view.
  const [start] = useState({ x: 0, y: Math.max(0, initialScrollY) });
  const [restorer] = useState(() => createScrollRestorer(start.y));

  function scrollTo(y: number | null) {
    if (y !== null) view.current?.scrollTo({ y, animated: false });
  }

  return (
    <SheetScroll
      {...props}
      ref={view}
      contentOffset={start}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) =>
        scrollTo(restorer.measure('viewport', nativeEvent.layout.height))
      }
      onContentSizeChange={(_, height) => scrollTo(restorer.measure('content', height))}
      onScrollBeginDrag={restorer.stop}
      onScroll={({ nativeEvent }) => {
        // Overscroll at the top can report a negative offset, which is remembered as 0.
        const y = Math.max(0, nativeEvent.contentOffset.y);
        if (restorer.accepts(y)) onScrollY?.(y);
      }}
    />
  );
}
