/*
 * Draws one item of the dialog feed: an optional day label, then the question, answer or failure
 * that the item's kind selects. The row is memoised, so it renders again when one of its props
 * changes identity; the list has to pass stable callbacks and actions for that to help. Its
 * measured height goes back to the list under the item's key.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { Private } from '@/ui/feedback/Private';
import type { DialogState } from '../engine/dialogCore';
import type { DialogItem } from '../engine/dialogItems';
import { AnswerRow } from './AnswerRow';
import { DayLabel } from './DayLabel';
import { FailureRow } from './FailureRow';
import { MessageFlash } from './MessageFlash';
import { QuestionRow } from './QuestionRow';
import type { RowActions } from './useRowActions';

type Props = {
  item: DialogItem;
  day: string | undefined;
  /**
   * Lets a failure offer its retry and a stopped question offer to go on.
   */
  last: boolean;
  followups: boolean;
  busy: boolean;
  /** Each new value above 0 flashes the row. */
  flash: number;
  /** Releases offer to come less often. */
  lessOften: boolean;
  fileIds: DialogState['fileIds'] | undefined;
  actions: RowActions;
  /**
   * Gets the height of the whole row, with the day label and the bottom padding.
   */
  onLayout: (key: string, height: number) => void;
  onFlashDone: () => void;
};

// The compiler doesn't memoise the items of a list, and every poll re-renders the list.
export const FeedRow = memo(function FeedRow(props: Props) {
  const { item, day, last, followups, busy, flash, lessOften, fileIds, actions, onLayout } = props;
  // The flash count is also the key of MessageFlash: going from 1 to 2 mounts a new one, whose
  // effect plays again. It comes before the card, so it is painted behind it.
  return (
    <View
      testID="agent-row"
      style={styles.row}
      onLayout={({ nativeEvent }) => onLayout(item.key, nativeEvent.layout.height)}
    >
      <DayLabel label={day} />
      <Private>
        {flash > 0 && item.kind === 'answer' && (
          <MessageFlash key={flash} onDone={props.onFlashDone} />
        )}
        <CardBoundary where="agent_message" resetKey={item}>
          {item.kind === 'question' && (
            <QuestionRow
              item={item}
              canContinue={last && !busy}
              fileIds={fileIds}
              actions={actions}
            />
          )}
          {item.kind === 'answer' && (
            <AnswerRow
              message={item.message}
              followups={followups}
              busy={busy}
              lessOften={lessOften}
              actions={actions}
            />
          )}
          {item.kind === 'failure' && (
            <FailureRow item={item} last={last} busy={busy} onRetry={actions.onRetry} />
          )}
        </CardBoundary>
      </Private>
    </View>
  );
});

const styles = StyleSheet.create({ row: { paddingBottom: 14 } });
