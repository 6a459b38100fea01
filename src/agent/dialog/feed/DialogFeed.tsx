/*
 * Renders a dialog's items as rows inside a conversation scroll. `useFeedWindow` picks the first
 * mounted index, the items from there on become rows, and the scroller receives these rows in a
 * layout effect so that it can turn reported heights into positions. Touches, row layouts and
 * finished flashes flow back to the scroller, whose target in turn can widen the window and make a
 * row flash.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { ConversationScroll } from '@/conversation/scroll/ConversationScroll';
import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { useLocalized } from '@/i18n/useLocalized';
import { useStoreValue } from '@/lib/state/store';
import type { DialogState } from '../engine/dialogCore';
import { followupsKey, isShownAnswer, type DialogItem } from '../engine/dialogItems';
import { FeedRow } from '../rows/FeedRow';
import { JobProgress } from '../rows/JobProgress';
import type { RowActions } from '../rows/useRowActions';
import { ThreadFooter } from '../thread/ThreadFooter';
import { dayLabels } from './dayLabels';
import { FEED_PADDING, type FeedScroller } from './feedScroller';
import { useFeedWindow } from './useFeedWindow';
import { useScrollMeasure } from './useScrollMeasure';

type Props = {
  state: DialogState;
  loadOlder: () => Promise<boolean>;
  scroll: ChatScroll;
  scroller: FeedScroller;
  actions: RowActions;
  isThread: boolean;
  /**
   * Null leaves out the footer. A wake of kind `event` sets `lessOften` on the rows.
   */
  assignment: Assignment | null;
};

/**
 * Rows, day labels and the last key share this filter, so a hidden answer can't take a day label
 * or the place of the last row.
 */
const hasRow = (item: DialogItem) => item.kind !== 'answer' || isShownAnswer(item);

/** Mounts only the end of the dialog, and older rows as the user nears them. */
export function DialogFeed({
  state,
  loadOlder,
  scroll,
  scroller,
  actions,
  isThread,
  assignment,
}: Props) {
  const { items, thinking, fileIds } = state;
  const target = useStoreValue(scroller.target);
  const measure = useScrollMeasure();
  const { start, ...growth } = useFeedWindow({
    state,
    targetId: target?.id,
    scroll,
    loadOlder,
    isGliding: scroller.isGliding,
    onRequest: measure.countRequest,
  });
  // The slice comes before the filter because `start` counts unfiltered items.
  const rows = items.slice(start).filter(hasRow);
  const { positioning } = scroll;
  // The second argument is false while the list is being positioned, which keeps the scroller from
  // gliding to its target too early.
  useLayoutEffect(() => scroller.setRows(rows, !positioning), [scroller, rows, positioning]);

  // Labels come from all items, not just the mounted ones, so a row keeps its label when older
  // rows mount above it. Outside a thread the list is empty and no row gets one.
  const days = useLocalized(dayLabels)(isThread ? items.filter(hasRow) : []);
  const lastKey = items.findLast(hasRow)?.key;
  const suggestingKey = followupsKey(items);

  return (
    <ConversationScroll
      testID="agent-feed"
      scroll={scroll}
      scrollEnabled={!positioning}
      contentContainerStyle={styles.content}
      onTouch={scroller.stopFollowing}
      {...growth}
      {...measure.handlers(rows.length)}
    >
      {rows.map((item) => (
        <FeedRow
          key={item.key}
          item={item}
          day={days.get(item.key)}
          last={item.key === lastKey}
          followups={item.key === suggestingKey}
          busy={thinking && (item.key === lastKey || item.key === suggestingKey)}
          flash={item.key === target?.id ? target.flash : 0}
          lessOften={assignment?.wake.kind === 'event'}
          fileIds={item.kind === 'question' && item.attachments.length > 0 ? fileIds : undefined}
          actions={actions}
          onLayout={scroller.onRowLayout}
          onFlashDone={scroller.clearTarget}
        />
      ))}
      {assignment && !thinking && <ThreadFooter orgId={actions.orgId} assignment={assignment} />}
      {thinking && (
        <JobProgress
          steps={state.steps}
          startedAt={state.jobStartedAt}
          // The notice would appear under the composer.
          onLongWait={() => scroller.followEnd()}
        />
      )}
    </ConversationScroll>
  );
}

/**
 * The top padding must stay equal to `FEED_PADDING`, where the scroller starts adding up row
 * heights; otherwise its positions would be off by the difference.
 */
const styles = StyleSheet.create({ content: { paddingTop: FEED_PADDING, paddingHorizontal: 14 } });
