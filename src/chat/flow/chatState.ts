import type { ChatJob } from '@/api/assistant/chat';
import type { FeedbackTarget } from '../feedback/AnswerFeedbackSheet';
import type { ChatMessage } from '../messages/message';

export type AnswerTarget = { conversationId: string; messageId: string };

/** What starts over with every conversation. */
type DialogState = {
  messages: ChatMessage[];
  /** Null for a new conversation. */
  conversationId: string | null;
  /** "main" while a question is answered, "verify" while the offline demo reconciles. */
  mode: 'main' | 'verify' | null;
  runningJobId: string | null;
  steps: string[];
  loading: boolean;
  /** The conversation that failed to open. */
  loadError: string | null;
  /** The latest answer, for the read receipt. */
  answerTarget: AnswerTarget | null;
  /** The answer that plays its reveal. */
  unseenAnswer: string | null;
  feedbackTarget: FeedbackTarget | null;
  demoStep: number;
  /** The offline demo's calculation article under correction. */
  disputedArticle: string | null;
};

export type ChatState = DialogState & {
  /** True until the question that an earlier run may have left pending has been looked for. */
  restoring: boolean;
  /** Rises with every reset, and keys the conversation body. */
  dialogCount: number;
  activeJobs: ChatJob[];
  /** Rises when an open history list should reload. */
  historyRevision: number;
  sheet: 'history' | 'export' | 'verify' | 'like' | 'dislike' | null;
};

export const EMPTY_DIALOG: DialogState = {
  messages: [],
  conversationId: null,
  mode: null,
  runningJobId: null,
  steps: [],
  loading: false,
  loadError: null,
  answerTarget: null,
  unseenAnswer: null,
  feedbackTarget: null,
  demoStep: 0,
  disputedArticle: null,
};
