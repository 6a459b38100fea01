import type { AnswerFeedback } from '@/api/assistant/chat';

export type Rating = AnswerFeedback['rating'];

/** The codes are what the service stores. */
export const REASONS = {
  up: [
    { code: 'accurate', label: 'chat.likeAccurate' },
    { code: 'clear', label: 'chat.likeClear' },
    { code: 'useful', label: 'chat.likeUseful' },
    { code: 'fast', label: 'chat.likeFast' },
  ],
  down: [
    { code: 'wrong_data', label: 'chat.dislikeWrongData' },
    { code: 'off_topic', label: 'chat.dislikeOffTopic' },
    { code: 'shallow', label: 'chat.dislikeShallow' },
    { code: 'slow', label: 'chat.dislikeSlow' },
  ],
} as const;
