/*
 * Joins a translated instruction, the shortened question and up to three evidence lines into a
 * head, and puts the answer's text after it. The order matters: the final cut takes from the end,
 * so the long answer loses text first.
 */
import type { AnswerEvidence, AnswerPresentation } from '@/api/assistant/answer';
import { t } from '@/i18n/translate';
import { cutText } from '@/lib/cutText';

export const MAX_PROMPT_LENGTH = 2000;

type Evidence = Pick<AnswerEvidence, 'label' | 'method' | 'dashboard_id'> & { widget_id?: string };

/**
 * The prompt that turns a chat answer into a widget or into a recurring report.
 * @public No chat answer offers it.
 */
export function answerDraft(
  kind: 'widget' | 'schedule',
  question: string,
  answer: string,
  presentation?: Pick<AnswerPresentation, 'summary'> & { evidence?: Evidence[] },
): string {
  const head = [
    t(kind === 'widget' ? 'chat.widgetDraftPrompt' : 'chat.scheduleDraftPrompt'),
    cutText(question, 450),
    presentation?.evidence?.slice(0, 3).map(evidenceLine).join('\n'),
  ]
    .filter(Boolean)
    .join('\n\n');
  // An empty summary falls back to the answer as well, not just a missing one.
  return cutText(`${head}\n\n${presentation?.summary || answer}`, MAX_PROMPT_LENGTH);
}

function evidenceLine({ label, method = '', widget_id, dashboard_id = '' }: Evidence): string {
  // Without a widget id the dashboard id is left out too, so the line is just "Sales: sum".
  const source = widget_id ? ` [widget_id=${widget_id}, dashboard_id=${dashboard_id}]` : '';
  return `${label}${source}: ${cutText(method, 240)}`;
}
