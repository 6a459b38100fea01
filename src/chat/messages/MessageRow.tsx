/*
 * Draws one entry of the conversation and picks its body by `message.kind`: a question, an answer
 * or one of the two demo messages. Whichever it is, it gets the same day divider, privacy wrapper
 * and error boundary. Its measured height goes up through `onHeight`, its mount stage comes down
 * from `stages`, and quoted text goes into the controller's draft.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AuthorizedImageSource } from '@/composer/images/useAuthorizedImage';
import {
  MountStageContext,
  useMountStage,
  type MountStages,
} from '@/conversation/scroll/mountStages';
import { longList } from '@/platform/display/longList';
import { useSizeProps } from '@/platform/display/sizeProps';
import { DayDivider } from '@/ui/dates/DayDivider';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { Private } from '@/ui/feedback/Private';
import { DemoAnswer } from '../demo/DemoAnswer';
import { FixProposal } from '../demo/FixProposal';
import { AnswerMessage, type AnswerMessageProps } from './AnswerMessage';
import type { ChatMessage } from './message';
import { QuestionMessage } from './QuestionMessage';

type Props = Omit<AnswerMessageProps, 'message'> & {
  message: ChatMessage;
  index: number;
  divider?: string | null;
  stages: MountStages;
  /**
   * Takes the index, so one function can serve all rows; a fresh closure per row would defeat the
   * `memo`.
   */
  onHeight: (index: number, height: number) => void;
  onOpenImage: (source: AuthorizedImageSource) => void;
};

/** Memoised by hand: React Compiler doesn't cache the items of a `map`, and a conversation has hundreds. */
export const MessageRow = memo(function MessageRow(props: Props) {
  // `answer` keeps what is left for `AnswerMessage`, `controller` included.
  const { message, index, divider, stages, onHeight, onOpenImage, ...answer } = props;
  const { controller } = answer;
  const { id } = message;
  // Any stage but "shown" hides the row through its style. Answers also get the stage by context.
  const stage = useMountStage(stages, index);
  const sizeProps = useSizeProps(({ height }) => onHeight(index, height));
  // Takes the message first and returns the handler for its text. A question without an id gets no
  // handler, since a reply needs one to point at; the demo messages never have an id and use fixed
  // names.
  const quoteFrom = (messageId: string) => (text: string) =>
    controller.draft.setQuote({ messageId, text });

  return (
    <View
      testID="chat-message"
      style={[longList.row, stage !== 'shown' && longList.hiddenRow]}
      {...sizeProps}
    >
      <DayDivider label={divider} testID="chat-day-divider" />
      <Private style={styles.message}>
        <CardBoundary where="chat_message" resetKey={message}>
          {message.kind === 'user' && (
            <QuestionMessage
              message={message}
              onQuote={id ? quoteFrom(id) : undefined}
              onOpenImage={onOpenImage}
            />
          )}
          {message.kind === 'ai' && (
            <MountStageContext value={stage}>
              <AnswerMessage {...answer} message={message} />
            </MountStageContext>
          )}
          {message.kind === 'answer' && (
            <DemoAnswer
              onOpen={(sheet) => controller.update({ sheet })}
              onQuote={quoteFrom('demo-answer')}
            />
          )}
          {message.kind === 'fix' && (
            <FixProposal
              resolved={message.resolved}
              onResolve={(matches) => controller.demo.resolveFix(index, matches)}
              onQuote={quoteFrom('demo-fix')}
            />
          )}
        </CardBoundary>
      </Private>
    </View>
  );
});

const styles = StyleSheet.create({ message: { paddingTop: 18 } });
