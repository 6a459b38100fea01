/*
 * Turns the status piece chosen by the dock into a card or a line, below the chat's local error if
 * there is one. The wrapper's key joins the piece's kind and id: a new piece mounts afresh and
 * fades in, while new data for the same piece updates it in place. Answers and retries go straight
 * to the chat; undo, removal, folding and history go to the owner's callbacks. A card that failed
 * to render gets another try when the messages change.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { whiteFieldShadow } from '@/ui/tokens/shape';
import { currentStep, partlyApplied, progressCardProps } from '../cards/jobProgress';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import { AnswerCard, QuestionCard } from './statusCards';
import { FailMark, OkMark, StatusLine } from './StatusLine';
import { jobScope, withoutMarkdown, type StatusPiece } from './statusPiece';

type Props = {
  chat: ChangeChat;
  /**
   * Null when there is only a local error to show.
   */
  piece: StatusPiece | null;
  undoing: boolean;
  onUndo: (revisionId: string) => void;
  onRemoveAdded: () => void;
  onFoldAnswer: () => void;
  onHistory: () => void;
};

/** The status of the dashboard's job, in one line or one small card, under the chat's own notice. */
export function StatusSlot(props: Props) {
  const { chat, piece } = props;
  return (
    <View pointerEvents="box-none" style={styles.slot}>
      {chat.localError ? (
        <Animated.View
          entering={ENTER}
          exiting={EXIT}
          role="alert"
          aria-live="polite"
          style={styles.notice}
        >
          <AppText style={styles.noticeText}>{chat.localError}</AppText>
        </Animated.View>
      ) : null}
      {piece && (
        <Animated.View
          key={`${piece.kind}:${piece.id}`}
          testID={`dash-editor-status-${piece.kind}`}
          entering={ENTER}
          style={styles.piece}
        >
          <CardBoundary where="editor_status" resetKey={chat.messages}>
            <Piece {...props} piece={piece} />
          </CardBoundary>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Picks the view by kind. Each one except the question gets a way to open the history.
 */
function Piece({ chat, piece, onHistory, ...props }: Props & { piece: StatusPiece }) {
  const t = useT();
  switch (piece.kind) {
    // A tapped option is sent as the answer's text, with no files. The options are disabled while
    // an answer is on its way.
    case 'question':
      return (
        <QuestionCard
          question={piece.message}
          answering={chat.answering}
          onAnswer={(option) => void chat.answer(option, [], 'option')}
        />
      );
    case 'answer': {
      // An answer's piece id is compared with the messages' job ids, so this finds the request
      // that led to the answer. If it isn't in the list, the card leaves out the quoted question.
      const request = chat.messages.find(
        ({ job_id, kind }) => job_id === piece.id && kind === 'request',
      );
      return (
        <AnswerCard
          answer={piece.message}
          asked={request?.content}
          onFold={props.onFoldAnswer}
          onHistory={onHistory}
        />
      );
    }
    // The line shows plain text, so Markdown signs would appear as they are.
    case 'answer-line':
      return (
        <StatusLine
          icon={<PelmoraLogoMark size={20} />}
          title={t('dashEditor.answer')}
          sub={withoutMarkdown(piece.message.content)}
          onPress={onHistory}
        />
      );
    // The detail is the current step from the same props that feed the progress card, so the line
    // and the history agree.
    case 'thinking':
      return (
        <StatusLine
          icon={<RainbowSpinner />}
          title={t(chat.isQuestion ? 'editor.chatAnswering' : 'dashEditor.planning')}
          sub={currentStep(progressCardProps('planning', chat.isQuestion, piece.job, t).steps)}
          onPress={onHistory}
        />
      );
    // The clock counts from the job's creation, not from the moment this line appeared.
    case 'building':
      return (
        <StatusLine
          icon={<RainbowSpinner />}
          title={t('dashEditor.building')}
          sub={jobScope(piece.job, t)}
          since={piece.job.created_at}
          onPress={onHistory}
        />
      );
    // A conflict offers no retry, only the history. Any other failure can be retried, and its
    // title tells whether a part of the changes was applied.
    case 'error':
      return piece.job.status === 'conflict' ? (
        <StatusLine
          icon={<FailMark />}
          title={t('dashEditor.conflict')}
          sub={t('dashEditor.conflictHint')}
          onPress={onHistory}
        />
      ) : (
        <StatusLine
          icon={<FailMark />}
          title={t(partlyApplied(piece.job) ? 'dashEditor.failedPartly' : 'dashEditor.failed')}
          sub={jobScope(piece.job, t)}
          action={{ label: t('dashEditor.retry'), onPress: chat.retry }}
          onPress={onHistory}
        />
      );
    // Undo names the revision of this piece, and its button is disabled while an undo is running.
    case 'done':
      return (
        <StatusLine
          icon={<OkMark />}
          title={t('common.done')}
          sub={jobScope(piece.job, t)}
          action={{
            label: t('dashEditor.undo'),
            disabled: props.undoing,
            onPress: () => props.onUndo(piece.revisionId),
          }}
          onPress={onHistory}
        />
      );
    // Comes from a widget that was added, not from a job, so its action removes the widget instead
    // of undoing a revision.
    case 'added':
      return (
        <StatusLine
          icon={<OkMark />}
          title={t('dashEditor.added')}
          sub={piece.title}
          action={{ label: t('dashEditor.addedRemove'), onPress: props.onRemoveAdded }}
          onPress={onHistory}
        />
      );
  }
}

/**
 * Built once for the module. They can stand below their use because components render only after
 * the module has run. The notice fades both ways; a piece only fades in, so an old one makes room
 * at once.
 */
const ENTER = FadeIn.duration(220);
const EXIT = FadeOut.duration(140);

/**
 * A radius of 22 is half the height of a status line, which gives it round ends; taller cards keep
 * the same corners.
 */
const styles = StyleSheet.create({
  slot: { gap: 8 },
  piece: { borderRadius: 22, backgroundColor: colors.card, boxShadow: whiteFieldShadow },
  notice: {
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    backgroundColor: colors.warnSoft,
    boxShadow: whiteFieldShadow,
  },
  noticeText: { fontSize: 13, lineHeight: 18 },
});
