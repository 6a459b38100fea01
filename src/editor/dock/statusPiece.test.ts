/*
 * Runs one table of cases through `statusPiece` with a fixed clock. Each row gives a job, the age
 * of its message in hours and the UI flags that differ from the plain state, and expects the kind
 * of piece or none.
 */
import { editorMode } from '../changeChat/changeChatState';
import { changeJob, changeMessage } from '../changeJob.testing';
import { statusPiece } from './statusPiece';

const NOW = Date.parse('2026-03-02T12:00:00Z');
const DONE = changeJob('done', { result_revision_id: 'r' });
const ANSWERED = changeJob('done', { selection: { intent: 'question' } });
const added = { widgetId: 'w', title: 'Bill' };

// The rows at 11 and 13 hours lie on either side of the 12 hour limit. The running job at 13 hours
// shows that neither age nor dismissal hides work in progress.
test.each([
  ['a fresh result', DONE, 11, {}, 'done'],
  ['an old result', DONE, 13, {}, undefined],
  ['a dismissed result after an addition', DONE, 0, { dismissedJobId: 'j', added }, 'added'],
  ['a job that changed nothing', changeJob('done'), 0, {}, undefined],
  ['a job running for long', changeJob('running'), 13, { dismissedJobId: 'j' }, 'building'],
  ['a question that has not arrived', changeJob('awaiting_answer'), 0, {}, undefined],
  ['an answer', ANSWERED, 0, { hasDrafts: true }, 'answer'],
  ['a folded answer', ANSWERED, 0, { foldedJobId: 'j' }, 'answer-line'],
  ['a folded answer beside pins', ANSWERED, 0, { foldedJobId: 'j', hasDrafts: true }, undefined],
])('%s', (_, job, hoursAgo, ui, kind) => {
  const messages = [
    changeMessage('answer', { created_at: new Date(NOW - hoursAgo * 3_600_000).toISOString() }),
  ];
  const chat = {
    job,
    messages,
    mode: editorMode(job),
    isQuestion: job === ANSWERED,
    pendingQuestion: undefined,
  };
  const plain = { added: null, dismissedJobId: null, foldedJobId: null, hasDrafts: false };
  expect(statusPiece(chat, { ...plain, ...ui }, NOW)?.kind).toBe(kind);
});
