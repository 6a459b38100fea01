/*
 * Runs questions to the analyst as queued jobs and reports their progress. `start` checks the
 * request, starts the job and stores the question; `publishAnswer` later computes the answer and
 * pushes it into the same conversation object, which the job's input holds by reference. `toWire`
 * turns a job into the client's form at any stage. Each job belongs to an owner derived from the
 * call, and lookups go through that owner.
 */
import { randomUUID } from 'node:crypto';
import type { ChatJob } from '../../../src/api/assistant/chat.ts';
import type { Asker } from '../../analyst/analyse.ts';
import { toCsv } from '../../analyst/csv.ts';
import { STEPS } from '../../analyst/phrases.ts';
import { asksForFile, topicOf } from '../../analyst/question.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { Fields } from '../../http/fields.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Job } from '../../jobs/job.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf } from '../../world/access.ts';
import {
  answerTo,
  chatRecords,
  createConversation,
  toRecord,
  type Conversation,
  type Message,
} from './chatRecords.ts';

type Input = {
  question: string;
  asker: Asker;
  conversation: Conversation;
  /** The answer then comes one step before the end, and its file with the end. */
  withFile: boolean;
  /**
   * Set once the answer is published, or from the start when an existing answer is retried.
   */
  answer?: Message;
};

const MAX_ATTACHMENTS = 5;
/**
 * The limit of 8,388,608 bytes is for all attachments of a question together, after decoding.
 */
const MAX_BYTES = 8 * 1024 * 1024;
/**
 * `image/` and `text/` must open the type, while the other words may stand anywhere in it:
 * `application/pdf` passes, `application/zip` does not.
 */
const ACCEPTED = /^image\/|pdf|csv|excel|spreadsheet|^text\//;

/** Questions to the analyst. Each runs as a job of three steps, and a fourth when it asks for a file. */
export const chatJobs: Group = ({ world, clock, jobs, stateOf }) => {
  const records = stateOf(chatRecords);
  const ownerOf = (call: Call) => jobOwnerOf(world, call, 'user');

  function publishAnswer(job: Job<Input>) {
    const { input } = job;
    // With a file, this runs after the last ordinary step and again at the end; the guard keeps
    // the answer from being pushed twice. It also leaves a retried answer as it is.
    if (input.answer) return;
    // The time is taken anew, so the answer is dated when it appears, not when it was asked.
    const { message, table } = answerTo(input.question, { ...input.asker, now: clock.ms() });
    // An empty table gives no file even if one was asked for. The job goes with the file so that
    // `toRecord` can tell preparing from ready.
    input.answer =
      input.withFile && table.length > 0 ? { ...message, job, csv: toCsv(table) } : message;
    input.conversation.messages.push(input.answer);
  }

  const queue = jobs.define<Input, void>({
    name: 'chat',
    notFound: 'CHAT_JOB_NOT_FOUND',
    // `Number(true)` is 1, so a question with a file gets one step more than there are step texts.
    steps: ({ withFile }) => STEPS.length + Number(withFile),
    afterStep(job) {
      if (job.input.withFile && job.stepsDone === STEPS.length) publishAnswer(job);
    },
    finish: publishAnswer,
  });

  function start(call: Call, id: string) {
    const { body } = call;
    const asker = records.askerOf(call);
    const question = body.filled('question');
    // Attachments are checked before anything is stored, so a refused question leaves no trace in
    // the history.
    const names = attachmentNames(body);
    const continued = body.optional('conversation_id');
    // A new conversation is not in the member's history yet; it is added further down, once the
    // job has started.
    const conversation = continued ? records.find(call, continued) : createConversation(question);

    // A retry runs a new job on the existing answer and adds no question. Linking the job to the
    // answer makes the state of its file follow the new run.
    if (body.has('retry_message_id')) {
      const answer = conversation.messages.find((one) => one.id === body.text('retry_message_id'));
      if (!answer) throw notFound('CHAT_MESSAGE_NOT_FOUND');
      return (answer.job = queue.start(
        ownerOf(call),
        { question, asker, conversation, withFile: false, answer },
        id,
      ));
    }

    // A file needs a recognised topic as well as the request for one.
    const withFile = asksForFile(question) && topicOf(question) !== null;
    const job = queue.start(ownerOf(call), { question, asker, conversation, withFile }, id);
    if (!continued) records.of(asker).push(conversation);
    // The question carries its job so that `keptMessages` can drop it if the job fails. Of the
    // attachments, only the names are kept, on a line below the text.
    conversation.messages.push({
      id: randomUUID(),
      role: 'user',
      text: names.length > 0 ? `${question}\n\u{1F4CE} ${names.join(', ')}` : question,
      created_at: clock.iso(),
      reply_to_message_id: body.optional('reply_to_message_id'),
      quoted_text: body.optional('quoted_text'),
      job,
    });
    return job;
  }

  return [
    route('POST /orgs/:org/chat/jobs', (call) => {
      // The client chooses the job's id, so sending the same request again returns the running job
      // instead of asking twice.
      const id = call.body.filled('progress_id');
      return toWire(queue.find(ownerOf(call), id) ?? start(call, id));
    }),

    route('GET /orgs/:org/chat/jobs', (call) => queue.active(ownerOf(call)).map(toWire)),

    route('GET /orgs/:org/chat/jobs/:job', (call) =>
      toWire(queue.get(ownerOf(call), call.param('job'))),
    ),

    route('POST /orgs/:org/chat/jobs/:job/cancel', (call) => {
      const job = queue.get(ownerOf(call), call.param('job'));
      // Cancelling a job that is already cancelled succeeds; one that ended in another way is
      // refused.
      if (!queue.cancel(job) && job.status !== 'cancelled')
        throw refusal('CHAT_JOB_NOT_CANCELLABLE', 409);
      return toWire(job);
    }),
  ];
};

function toWire({ id, status, createdAt, stepsDone, error, input }: Job<Input>): ChatJob {
  const { question, conversation, answer, asker } = input;
  // Texts use the language of the asking, whatever the language of this call. `steps` includes the
  // one in progress: with 0 done it has one entry, and with 3 done the slice simply ends at the
  // last text. `result` appears as soon as there is an answer, which with a file is before the job
  // ends.
  return {
    id,
    status,
    question,
    conversation_id: conversation.id,
    created_at: createdAt,
    steps: STEPS.slice(0, stepsDone + 1).map((step) => say(step, asker.language)),
    error: error && { code: error.code, message: say(error.text, asker.language) },
    result: answer && {
      conversation_id: conversation.id,
      message: toRecord(answer),
      verified: answer.presentation?.verified,
    },
  };
}

function attachmentNames(body: Fields): string[] {
  const files = body.list('attachments').map((file) => new Fields(file));
  // This is the decoded size: four base64 characters without padding count as three bytes. Empty
  // data gives 0, which is refused below as broken.
  const sizes = files.map((file) => Buffer.byteLength(file.text('data_b64'), 'base64'));
  // The order of the checks decides which code the client sees when several apply: number, type,
  // empty data, then total size.
  if (files.length > MAX_ATTACHMENTS) throw refusal('CHAT_TOO_MANY_ATTACHMENTS');
  if (files.some((file) => !ACCEPTED.test(file.text('mime'))))
    throw refusal('CHAT_ATTACHMENT_TYPE_UNSUPPORTED');
  if (sizes.includes(0)) throw refusal('CHAT_ATTACHMENT_BROKEN');
  if (sizes.reduce((total, size) => total + size, 0) > MAX_BYTES)
    throw refusal('CHAT_ATTACHMENTS_TOO_BIG');
  return files.map((file) => file.text('name'));
}

/** The client has its own texts for these codes. */
const refusal = (code: string, status = 422) => new Failure(code, status, { ru: code, en: code });
