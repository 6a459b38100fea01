import { useEffect, useState } from 'react';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { WidgetFeedHandoff } from '../host/reveal/feedHandoff';
import { INITIAL_WIDGET_STACK_SIZE } from '../host/reveal/mountQueue';
import { FeedSkeleton } from './FeedSkeleton';
import { WidgetList, type WidgetListProps } from './WidgetList';

type Props = Omit<WidgetListProps, 'widgets'> & {
  /** Null while loading. */
  widgets: LiveWidget[] | null;
  /** The first cards are laid out and being revealed. */
  onRevealed: () => void;
};

/** The widgets of one dashboard over one period. Another dashboard or period needs a new feed. */
export function WidgetFeed({ widgets, onRevealed, ...list }: Props) {
  const { ordering } = list;
  const [laidOut, setLaidOut] = useState<readonly string[]>([]);
  const [revealed, setRevealed] = useState(false);
  const first = widgets?.slice(0, INITIAL_WIDGET_STACK_SIZE) ?? [];
  // Once revealed it stays so, whatever is added to the list later.
  const ready = revealed || (first.length > 0 && first.every(({ id }) => laidOut.includes(id)));
  if (ready && !revealed) setRevealed(true);
  useEffect(() => {
    if (ready) onRevealed();
    // Told once for each feed.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [ready]);

  const arrived = useBatchedCount(widgets?.length ?? 0, ready);

  return (
    <WidgetFeedHandoff ready={ready} skeleton={<FeedSkeleton />}>
      {widgets && (
        <WidgetList
          {...list}
          // Reordering needs all widgets mounted.
          widgets={ordering.active ? widgets : widgets.slice(0, arrived)}
          onLaidOut={(id) => setLaidOut((others) => [...others, id])}
        />
      )}
    </WidgetFeedHandoff>
  );
}

/** Cards below the first ones mount in batches: all at once would delay the visible ones. */
function useBatchedCount(total: number, begun: boolean): number {
  const [count, setCount] = useState(INITIAL_WIDGET_STACK_SIZE);
  useEffect(() => {
    if (!begun || count >= total) return undefined;
    const next = setTimeout(() => setCount(count + ARRIVING), ARRIVAL_MS);
    return () => clearTimeout(next);
  }, [begun, count, total]);
  return count;
}

const ARRIVING = 3;
const ARRIVAL_MS = 50;
