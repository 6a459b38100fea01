/*
 * Renders one block of feed rows, limited to those the list has reached and then to those
 * `useRowsNearView` returns for the scroll position. Being memoised, a block whose props stay the
 * same is skipped when the list renders again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Store } from '@/lib/state/store';
import { longList } from '@/platform/display/longList';
import { useRowsNearView } from '@/ui/lists/useRowsNearView';
import type { PulseFeedEntry, TriggerStyle } from './feedEntry';
import { FeedRow } from './FeedRow';

type Props = {
  entries: readonly PulseFeedEntry[];
  /** How many of them the list has reached. */
  count: number;
  /**
   * A store instead of a number, so scrolling doesn't change the prop and get past the memo.
   */
  scrollTop: Store<number>;
  triggerStyles: Partial<Record<string, TriggerStyle>>;
  onOpen: (entry: PulseFeedEntry) => void;
  onEditTrigger: (entry: PulseFeedEntry) => void;
};

/** A new page renders and lays out only the last block, however many there are. */
export const FeedBlock = memo(function FeedBlock({ entries, count, scrollTop, ...props }: Props) {
  const { triggerStyles, onOpen, onEditTrigger } = props;
  // The hook also supplies the block's height and takes its layout, so the view must carry both.
  const { rows, height, onLayout } = useRowsNearView(count, scrollTop);
  return (
    <View onLayout={onLayout} style={[styles.block, { height }]}>
      {entries.slice(0, rows).map((item) => (
        <FeedRow
          key={item.id}
          item={item}
          triggerStyle={triggerStyles[item.id]}
          onOpen={onOpen}
          onEditTrigger={onEditTrigger}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ block: { ...longList.content, ...longList.row } });
