/*
 * Picks the single piece that the dock shows above its composer, by fixed priority. A pending
 * question comes first, then the current job by its mode, and the widget last added fills in when
 * the job gives nothing. Separate text helpers name what a job changed and flatten markdown.
 */
import type { ChangeChatMessage, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import type { Translate } from '@/i18n/translate';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { isChanged } from '../cards/jobProgress';
import { isWorking } from '../changeChat/changeChatState';
import { answerOf, lastJobMessage } from '../changeChat/messages';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import type { EditorUi } from '../inline/dashEditor';

/** An older result is no longer news. */
const RESULT_AGE_MS = 12 * 60 * 60 * 1000;

/** What renders above the dock's composer. */
export type StatusPiece =
  | { kind: 'question' | 'answer' | 'answer-line'; id: string; message: ChangeChatMessage }
  | { kind: 'thinking' | 'building' | 'error'; id: string; job: DashboardChangeJob }
  | { kind: 'done'; id: string; job: DashboardChangeJob; revisionId: string }
  | { kind: 'added'; id: string; title: string };

type Chat = Pick<ChangeChat, 'job' | 'mode' | 'isQuestion' | 'messages' | 'pendingQuestion'>;
type Ui = Pick<EditorUi, 'added' | 'dismissedJobId' | 'foldedJobId'> & { hasDrafts: boolean };

function jobPiece(
  { job, mode, isQuestion, messages, pendingQuestion }: Chat,
  ui: Ui,
  now: number,
): StatusPiece | null {
  if (pendingQuestion)
    return { kind: 'question', id: pendingQuestion.id, message: pendingQuestion };
  if (!job) return null;
  const { id } = job;
  // Checked before dismissal and age, so a job under way stays visible even if an earlier result
  // with the same id was dismissed.
  if (isWorking(mode)) return { kind: mode === 'planning' ? 'thinking' : 'building', id, job };
  // Age counts from the job's last message and the comparison is strict, so a result of exactly 12
  // hours still shows.
  const age = now - Date.parse(lastJobMessage(messages, id)?.created_at ?? '');
  if (id === ui.dismissedJobId || age > RESULT_AGE_MS) return null;
  if (mode === 'error') return { kind: 'error', id, job };
  if (mode !== 'done') return null;
  // A job that is no question, or a question without an answer, falls through to the revision;
  // without one nothing shows.
  const message = isQuestion && answerOf(messages, id);
  if (!message)
    return job.result_revision_id
      ? { kind: 'done', id, job, revisionId: job.result_revision_id }
      : null;
  if (id !== ui.foldedJobId) return { kind: 'answer', id, message };
  // With drafts the folded answer gives way, and `statusPiece` can then show an added widget
  // instead.
  return ui.hasDrafts ? null : { kind: 'answer-line', id, message };
}

export function statusPiece(chat: Chat, ui: Ui, now = serviceNow()): StatusPiece | null {
  return (
    jobPiece(chat, ui, now) ??
    (ui.added && { kind: 'added', id: ui.added.widgetId, title: ui.added.title })
  );
}

/** The one widget that a job changes, or how many. */
export function jobScope({ items }: DashboardChangeJob, t: Translate): string {
  const changed = items.filter(isChanged);
  return changed.length > 1
    ? t('dashEditor.widgets', { n: changed.length })
    : (changed[0]?.title ?? '');
}

/**
 * "# Net-sales" becomes "Net sales": each run of marks and whitespace turns into one space, and so
 * does a hyphen inside a word.
 */
export const withoutMarkdown = (text: string) => text.replace(/[#*_`>|\s-]+/g, ' ').trim();
