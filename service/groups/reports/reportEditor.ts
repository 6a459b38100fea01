/*
 * Serves the chat-like editor of a delivered deck: reading its state, sending and cancelling
 * requests, reordering slides and restoring a revision. Each deck has its list of edit jobs and
 * the request ids already used, while its slides live in an array of revisions that only grows. A
 * message starts a job, and the new revision is pushed when that job finishes; reordering and
 * restoring push theirs at once. These three go through one guard against repeats, busy decks and
 * outdated revisions. Whatever the action, the reply is the deck's state computed afterwards.
 */
import type {
  ReportEditorMessage,
  ReportEditorState,
} from '../../../src/api/assistant/reportEditor.ts';
import { badRequest, Failure } from '../../http/failure.ts';
import { Fields } from '../../http/fields.ts';
import { route, type Call } from '../../http/routes.ts';
import { isActive, type Job } from '../../jobs/job.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf, personOf } from '../../world/access.ts';
import { avatarAddress } from '../../world/people.ts';
import { perRecord } from '../../world/perRecord.ts';
import { changesBetween, editDeck } from './deckEdits.ts';
import { currentSlides, type ReportDeck } from './reportDeck.ts';
import { ARTIFACT, requestedReport } from './requestedReport.ts';

type EditRequest = Pick<
  ReportEditorMessage,
  'text' | 'author' | 'selected_slide_id' | 'attachments'
>;
type EditInput = { report: ReportDeck; request: EditRequest };
type EditResult = { answer: Phrase; revision: number | null };

const refusal = (code: string, ru: string, en: string) =>
  new Failure(`REPORT_EDIT_${code}`, 409, { ru, en });

/** The AI editor of delivered decks. Its jobs are named "reportEdit". */
export const reportEditor: Group = (service) => {
  const { world, jobs } = service;
  // Edits stay in the order they were sent, which is also the order of the conversation shown to
  // the client.
  const historyOf = perRecord((_report: ReportDeck) => ({
    edits: [] as Job<EditInput, EditResult>[],
    requestIds: new Set<string>(),
  }));

  const queue = jobs.define<EditInput, EditResult>({
    name: 'reportEdit',
    notFound: 'REPORT_EDIT_NOT_FOUND',
    steps: () => 3,
    finish({ input: { report, request } }) {
      const { answer, slides } = editDeck(report, request.text, request.selected_slide_id);
      // push returns the new length, which is the number of the revision just added: a fourth list
      // gives 4. When nothing was changed, slides is null, so nothing is pushed and the revision
      // is null.
      return { answer, revision: slides && report.revisions.push(slides) };
    },
  });

  // Each version is compared with the one before it. The first has none, so it is compared with
  // itself and lists no changes.
  function editorState(report: ReportDeck, language: Language): ReportEditorState {
    const { edits } = historyOf(report);
    const busy = edits.some(isActive);
    return {
      title: say(report.title, language),
      revision: report.revisions.length,
      slides: currentSlides(report).map(({ id, content }, index) => ({
        id,
        index,
        title: say(content, language).title,
      })),
      messages: edits.flatMap((job) => messagesOf(job, language)),
      versions: report.revisions.map((slides, index) => ({
        revision: index + 1,
        changes: changesBetween(report.revisions[index - 1] ?? slides, slides, language),
      })),
      busy,
      busy_kind: busy ? 'edit' : null,
      schedule_id: report.scheduleId,
    };
  }

  /** Every endpoint replies with the deck's whole state. */
  const endpoint = (
    method: string,
    action: string,
    act: (report: ReportDeck, call: Call) => void,
  ) =>
    route(`${method} ${ARTIFACT}/editor${action}`, (call) => {
      // Asks for the role on reads too, since the GET endpoint is built here as well.
      const report = requestedReport(service, call, 'master_user');
      act(report, call);
      return editorState(report, call.language);
    });

  /** A change is made once for each request id, and only on the current revision of an idle deck. */
  const change = (action: string, apply: (report: ReportDeck, call: Call) => void) =>
    endpoint('POST', action, (report, call) => {
      const { edits, requestIds } = historyOf(report);
      const requestId = call.body.filled('request_id');
      // This must come before the other checks. If a request raised revision 4 to 5 and its reply
      // was lost, the retry still names base revision 4; here it gets the current state instead of
      // a conflict.
      if (requestIds.has(requestId)) return;
      if (edits.some(isActive))
        throw refusal('BUSY', 'Отчёт уже обновляется', 'The report is being updated');
      if (call.body.number('base_revision') !== report.revisions.length) {
        throw refusal('CONFLICT', 'Отчёт успел измениться', 'The report has changed meanwhile');
      }
      apply(report, call);
      // Recorded only after the change went through, so a request that failed validation can be
      // sent again under the same id.
      requestIds.add(requestId);
    });

  return [
    endpoint('GET', '', () => {}),

    change('/messages', (report, call) => {
      const { body } = call;
      const person = personOf(world, call);
      // A missing or null list means no attachments.
      const files = body.has('attachments')
        ? body.list('attachments').map((file) => new Fields(file))
        : [];
      // Of each file only the name and size are kept, not the data. The size is that of the
      // decoded bytes: "aGVsbG8=" counts as 5.
      const request = {
        text: body.filled('text'),
        author: { id: person.id, name: person.name, avatar_url: avatarAddress(person) },
        selected_slide_id: body.optional('selected_slide_id'),
        attachments: files.map((file, index) => ({
          id: String(index),
          name: file.text('name'),
          size_bytes: Buffer.byteLength(file.text('data_b64'), 'base64'),
        })),
      };
      historyOf(report).edits.push(
        queue.start(jobOwnerOf(world, call), { report, request }, body.filled('request_id')),
      );
    }),

    endpoint('POST', '/messages/:request/cancel', (_report, call) => {
      // Built on endpoint and not on change, because the busy check would refuse the very moment
      // when there is something to cancel. Cancelling a request that is already cancelled
      // succeeds.
      const job = queue.find(jobOwnerOf(world, call), call.param('request'));
      if (job && (job.status === 'cancelled' || queue.cancel(job))) return;
      throw refusal(
        'NOT_CANCELLABLE',
        'Запрос уже не остановить',
        'The request can no longer be stopped',
      );
    }),

    change('/reorder', (report, { body }) => {
      const slides = currentSlides(report);
      const ids = body.texts('slide_ids');
      // With equal lengths and every current id present, the list is a plain reordering: for a, b,
      // c, the list a, b, b fails because c is missing.
      if (ids.length !== slides.length || !slides.every(({ id }) => ids.includes(id)))
        throw badRequest('slide_ids');
      // toSorted copies, so the earlier revision keeps its order. The slides stay the same
      // objects, so the history shows them as moved, not edited.
      report.revisions.push(slides.toSorted((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id)));
    }),

    change('/restore', ({ revisions }, { body }) => {
      // Revisions count from 1. The old slides are added as a new revision, so nothing later is
      // lost: restoring 2 out of 4 makes revision 5.
      const slides = revisions[body.number('revision') - 1];
      if (!slides) throw badRequest('revision');
      revisions.push(slides);
    }),
  ];
};

/** A request, and its answer once there is one. A stopped request goes back to its author's composer. */
function messagesOf(
  { id, status, input, result }: Job<EditInput, EditResult>,
  language: Language,
): ReportEditorMessage[] {
  // The job stays in the history, but neither its question nor an answer is shown.
  if (status === 'cancelled') return [];
  const asked = {
    ...input.request,
    id,
    role: 'user',
    request_id: id,
    status,
    version_revision: null,
  };
  if (!result) return [asked];
  // The answer has no record of its own, so its id is derived from the job's and stays the same
  // between replies.
  const answer = {
    id: `${id}-answer`,
    role: 'assistant',
    text: say(result.answer, language),
    request_id: null,
    status,
    author: null,
    selected_slide_id: null,
    attachments: [],
    version_revision: result.revision,
  };
  return [asked, answer];
}
