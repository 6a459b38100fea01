/*
 * Runs a question from the request to the verified answer. `start` stores the question as a
 * message and queues a job; once the steps in STEPS are done, `publishDraft` adds the answer with
 * unfinished widgets and a pending verification. The remaining steps and `finish` then rewrite
 * that same message in place. `input.answer` is the shared mark that the draft is out: it frees
 * the dialog for the next question and rules out cancelling. `jobReply` renders whatever state the
 * job is in when asked.
 */
import type { AgentJob } from '../../../../src/api/agent/message.ts';
import type { Asker } from '../../../analyst/analyse.ts';
import { STEPS } from '../../../analyst/phrases.ts';
import { Failure, notFound } from '../../../http/failure.ts';
import { route, type Call } from '../../../http/routes.ts';
import type { Job } from '../../../jobs/job.ts';
import { say } from '../../../language.ts';
import type { Group } from '../../../service.ts';
import { jobOwnerOf, membershipOf } from '../../../world/access.ts';
import { agentState } from '../agentState.ts';
import { answerFile, dialogReply } from '../dialog.ts';
import type { StoredMessage } from '../records.ts';
import { analystAnswer, type FinalAnswer } from './analystAnswer.ts';
import type { DialogScope } from './messageDeck.ts';
import { messageReply } from './messageReply.ts';
import { PHRASES } from './phrases.ts';
import { agentResponders } from './responders.ts';

const TITLE_LENGTH = 48;
const VERIFYING_STEPS = 2;

type Input = {
  scope: DialogScope;
  asker: Asker;
  question: string;
  questionId: string;
  answer?: { message: StoredMessage; final: FinalAnswer };
};

/** Questions to the agent. The answer comes after three steps; two more draw its widgets and verify it. */
export const agentJobs: Group = ({ world, clock, jobs, stateOf }) => {
  const { open, dialogOf, addMessage } = stateOf(agentState);
  const responders = stateOf(agentResponders);

  function ownerOf(call: Call) {
    open(call);
    return jobOwnerOf(world, call, 'user');
  }

  function publishDraft({ input, owner }: Job<Input>) {
    const { scope, asker, question } = input;
    const { dialog } = scope;
    // Just the first question names a dialog. One of 60 characters is cut to 48, loses any space
    // at the cut and gets an ellipsis.
    dialog.title ??=
      question.length > TITLE_LENGTH ? `${question.slice(0, TITLE_LENGTH).trim()}…` : question;
    // Responders are asked first, and the analyst answers if all return null. `now` is set again
    // here, so the figures are as of the answer rather than of the question.
    const final: FinalAnswer =
      responders.answer({
        ...scope,
        question,
        personId: owner.personId,
        language: asker.language,
      }) ?? analystAnswer(question, { ...asker, now: clock.ms() }, dialog);
    const { text, verification, widgets } = final;
    // The fields after `...final` must stay after it, as they replace final values with draft
    // ones. A revenue answer thus first shows its previous short text with the status 'checking'.
    const message = addMessage(dialog, {
      ...final,
      role: 'assistant',
      text: verification?.previous?.short ?? text,
      verification: verification && { status: 'checking' },
      widgets: (language) =>
        (widgets?.(language) ?? []).map((one) => ({ ...one, status: 'drawing', html: null })),
    });
    // Keeps the message for the later steps to write to, and the final values they take from.
    input.answer = { message, final };
  }

  const queue = jobs.define<Input, void>({
    name: 'agent',
    notFound: 'AGENT_JOB_NOT_FOUND',
    steps: () => STEPS.length + VERIFYING_STEPS,
    afterStep(job) {
      // With three steps in STEPS the job has five: the draft appears after the third, and the
      // fourth and fifth reach the code below.
      if (job.stepsDone === STEPS.length) return publishDraft(job);
      if (!job.input.answer) return;
      const { message, final } = job.input.answer;
      message.widgets = final.widgets;
      if (final.verification?.status === 'fixed') message.verification = { status: 'fixing' };
    },
    finish({ input: { answer } }) {
      // The final fields include no id, role or time, so those of the draft stay. The text and
      // verification become the final ones here.
      if (answer) Object.assign(answer.message, answer.final);
    },
  });

  function start(call: Call, id: string) {
    const { body, language } = call;
    const dialog = dialogOf(call, body.filled('dialog_id'));
    // A job whose draft is out no longer counts, so the next question can be asked while widgets
    // and verification are still under way. Other dialogs don't block this one.
    const isBusy = queue
      .active(ownerOf(call))
      .some(({ input }) => input.scope.dialog === dialog && !input.answer);
    if (isBusy) throw new Failure('AGENT_DIALOG_BUSY', 409, PHRASES.busy);
    // Paths are resolved before the question is added, so an unknown attachment leaves no message
    // behind.
    const attachments = body.texts('attachments').map((path) => {
      const file = dialog.files.find((one) => one.path === path);
      if (!file) throw notFound('AGENT_ATTACHMENT_NOT_FOUND');
      return answerFile(file);
    });
    const [question, quote] = [body.filled('question'), body.optional('quote')];
    const asked = addMessage(dialog, {
      role: 'user',
      text: question,
      attachments,
      extras: () => ({ quote }),
    });
    // Asking counts as reading, so nothing up to the question remains unread.
    dialog.last_read_at = asked.created_at;
    const asker = { ...membershipOf(world, call), language, now: clock.ms() };
    return queue.start(
      ownerOf(call),
      { scope: { ...open(call), dialog }, asker, question, questionId: asked.id },
      id,
    );
  }

  return [
    route('POST /orgs/:org/agent/jobs', (call) => {
      const id = call.body.filled('progress_id');
      // The client chooses the job's id, so sending the same request again finds the running job
      // instead of asking twice.
      return jobReply(queue.find(ownerOf(call), id) ?? start(call, id));
    }),

    route('GET /orgs/:org/agent/jobs', (call) => queue.active(ownerOf(call)).map(jobReply)),

    route('GET /orgs/:org/agent/jobs/:job', (call) =>
      jobReply(queue.get(ownerOf(call), call.param('job'))),
    ),

    route('POST /orgs/:org/agent/jobs/:job/cancel', (call) => {
      const job = queue.get(ownerOf(call), call.param('job'));
      // Cancelling a job that is already cancelled succeeds and returns it, so the request can be
      // repeated. A published draft is refused before `cancel` is tried.
      if (job.input.answer || (!queue.cancel(job) && job.status !== 'cancelled')) {
        throw new Failure('AGENT_JOB_NOT_CANCELLABLE', 409, PHRASES.refused);
      }
      return jobReply(job);
    }),
  ];
};

function jobReply({ id, status, createdAt, stepsDone, error, input }: Job<Input>): AgentJob {
  const { scope, answer, questionId } = input;
  const { language } = input.asker;
  // `steps` includes the one in progress: with none done it lists the first, with one done the
  // first two. Past the end of STEPS the slice simply stops.
  return {
    id,
    status,
    dialog_id: scope.dialog.id,
    dialog_title: dialogReply(scope.dialog, language).title,
    question_message_id: questionId,
    steps: STEPS.slice(0, stepsDone + 1).map((step) => say(step, language)),
    answer: answer ? messageReply(scope, answer.message, language) : null,
    error_code: error?.code ?? null,
    error_message: error && say(error.text, language),
    created_at: createdAt,
  };
}
