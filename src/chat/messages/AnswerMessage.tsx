/*
 * Connects one answer to the chat controller. Text and presentation go down to `AnalyticalAnswer`,
 * and what the user does there comes back as store updates, a quote in the draft or a new
 * question. Alongside that, an effect announces the answer when it comes into view. The state of
 * its files, a retry button and the file cards follow as children.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { answerSummary } from '@/conversation/answerSummary';
import { useT } from '@/i18n/translate';
import { announce } from '@/platform/accessibility/announce';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { Button } from '@/ui/controls/Button';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { AnalyticalAnswer } from '../answer/AnalyticalAnswer';
import type { Rating } from '../feedback/reasons';
import type { ChatController } from '../flow/chatController';
import { ChatFileCard } from './ChatFileCard';
import type { Answer } from './message';

export type AnswerMessageProps = {
  controller: ChatController;
  message: Answer;
  isLast: boolean;
  busy: boolean;
  /**
   * True while this answer is the unseen one. `revealPaused` holds the reveal back as long as
   * something covers the chat.
   */
  reveal: boolean;
  revealPaused: boolean;
};

export function AnswerMessage(props: AnswerMessageProps) {
  const { controller, message, isLast, busy, reveal, revealPaused } = props;
  const { id, feedback, filesStatus } = message;
  const t = useT();

  // An effect event reads the current message without being a dependency, so a later change to the
  // text does not announce it again. An empty summary falls back to the text.
  const announceAnswer = useEffectEvent(() =>
    announce(answerSummary(message.presentation?.summary || message.text)),
  );
  // Turns true when an unseen answer is in front, whichever comes last. With `reveal` true and
  // `revealPaused` going from true to false, the effect runs once more and announces. When the
  // reveal ends it turns false and the effect does nothing.
  const appears = reveal && !revealPaused;
  useEffect(() => {
    if (appears) announceAnswer();
  }, [appears]);

  // Sends nothing itself: it stores the target together with the earlier feedback. The
  // conversation id is read at the press, so the answer need not render again when it changes.
  // Without either id there is nothing to attach a rating to.
  function rate(rating: Rating) {
    const { conversationId } = controller.store.get();
    if (!id || !conversationId) return;
    controller.update({ feedbackTarget: { messageId: id, conversationId, rating, feedback } });
  }

  // Without a message id a follow-up question still goes out, only without its reply reference,
  // while quoting is switched off.
  return (
    <AnalyticalAnswer
      text={message.text}
      presentation={message.presentation}
      feedback={feedback}
      disabled={busy}
      toolbar={!message.failed}
      reveal={reveal}
      revealPaused={revealPaused}
      onRevealed={() => controller.update({ unseenAnswer: null })}
      onAsk={(prompt) => controller.ask(prompt, { reply: id ? { messageId: id } : undefined })}
      onQuote={id ? (text) => controller.draft.setQuote({ messageId: id, text }) : undefined}
      onFeedback={rate}
      onShare={() => controller.update({ sheet: 'export' })}
      onDashboard={requestOpenDashboard}
    >
      {filesStatus === 'preparing' && (
        <View style={styles.preparing}>
          <RainbowSpinner />
          <AppText variant="caption">{t('chat.filesPreparing')}</AppText>
        </View>
      )}
      {filesStatus === 'failed' && (
        <View style={styles.failed}>
          <AppText variant="caption">{t('chat.filesFailed')}</AppText>
          <Button
            variant="ghost"
            label={t('chat.retryFile')}
            disabled={busy}
            onPress={() => controller.ask(t('chat.retryFile'), { retryMessageId: id })}
            style={styles.button}
          />
        </View>
      )}
      {isLast && message.retry && (
        <Button
          variant="ghost"
          label={t('chat.retry')}
          disabled={busy}
          onPress={controller.retry}
          style={styles.button}
        />
      )}
      {message.files?.map((file) => (
        <ChatFileCard key={file.id} file={file} tenant={controller.tenant} />
      ))}
    </AnalyticalAnswer>
  );
}

/**
 * `button` keeps its own width at the start of the column, where it would otherwise stretch.
 */
const styles = StyleSheet.create({
  preparing: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  failed: { gap: 8 },
  button: { alignSelf: 'flex-start' },
});
