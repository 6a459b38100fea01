import { charCount } from '@/composer/charCount';
import { fmtNumber } from '@/i18n/numbers';
import { standInPrompts } from '@/i18n/tables/editor/standInPrompts';
import { t } from '@/i18n/translate';

/** In code points of the trimmed text. */
export const AI_EDITOR_PROMPT_MAX = 2000;

export function isPromptTooLong(text: string, limit = AI_EDITOR_PROMPT_MAX): boolean {
  return charCount(text) > limit;
}

export function promptTooLongMessage(text: string, limit = AI_EDITOR_PROMPT_MAX): string {
  return t('chat.inputTooLong', { count: fmtNumber(charCount(text)), max: fmtNumber(limit) });
}

export const attachmentsOnlyStartPrompt = () => t('editor.attachmentsOnlyStart');

/** The trimmed text or, for a message of only pins or files, a fixed sentence; empty when there is nothing to send. */
export function standInPrompt(
  kind: 'start' | 'answer',
  text: string,
  has: { comments: boolean; attachments: boolean },
): string {
  if (text.trim()) return text.trim();
  if (has.comments)
    return t(kind === 'start' ? 'editor.commentsOnlyStart' : 'editor.commentsOnlyAnswer');
  if (!has.attachments) return '';
  return kind === 'start' ? attachmentsOnlyStartPrompt() : t('editor.attachmentsOnlyAnswer');
}

/** Reads the table itself: the sender may have used another language than the one that is loaded. */
function isInAnyLanguage(text: string, ...keys: (keyof typeof standInPrompts)[]): boolean {
  return keys.some((key) => Object.values(standInPrompts[key]).includes(text));
}

export const isCommentsOnlyPrompt = (text: string) =>
  isInAnyLanguage(text, 'editor.commentsOnlyStart', 'editor.commentsOnlyAnswer');

export const isAttachmentsOnlyPrompt = (text: string) =>
  isInAnyLanguage(text, 'editor.attachmentsOnlyStart', 'editor.attachmentsOnlyAnswer');

export const isStandInPrompt = (text: string) =>
  isCommentsOnlyPrompt(text) || isAttachmentsOnlyPrompt(text);
