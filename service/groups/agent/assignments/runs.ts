/*
 * Carries an assignment from being due to a finished run. Starting one records the run, marks the
 * assignment as running and queues a job; when the job finishes, the release is written and sent,
 * or the run is closed as skipped or failed. The run object is shared between the job and the
 * assignment's list, so closing it updates the journal in place. No timer drives the schedule:
 * catchUp has to be called on reading, and it also closes runs whose job broke.
 */
import { randomUUID } from 'node:crypto';
import { analyse } from '../../../analyst/analyse.ts';
import { QUESTIONS } from '../../../analyst/phrases.ts';
import { topicOf } from '../../../analyst/question.ts';
import { isActive, type Job } from '../../../jobs/job.ts';
import { inEveryLanguage, say } from '../../../language.ts';
import type { Service } from '../../../service.ts';
import { inLanguage } from '../../../world/names.ts';
import type { Member, Organisation } from '../../../world/records.ts';
import { agentState } from '../agentState.ts';
import type { StoredAssignment, StoredRun } from '../records.ts';
import { RELEASES } from '../samples/releases.ts';
import { NOTHING_NEW, sampleRuns } from '../samples/runs.ts';
import { nextRunAt } from './schedule.ts';

/**
 * Five minutes between the checks of an assignment that wakes on events.
 */
const CHECK_EVERY_MS = 300_000;
const STOPPED = {
  ru: 'поручение остановлено',
  kk: 'тапсырма тоқтатылды',
  ky: 'тапшырма токтотулду',
  uz: 'topshiriq toʻxtatildi',
  en: 'the assignment was stopped',
  tr: 'görev durduruldu',
};

/**
 * Holds the live objects, not copies, so the job sees a status that changed while it was running.
 */
type Input = { org: Organisation; assignment: StoredAssignment; run: StoredRun };

/** Runs assignments: a run is a job of three steps that ends with a release in every recipient's thread. */
export function assignmentRuns({ clock, jobs, stateOf }: Service) {
  const { of, threadOf, release } = stateOf(agentState);
  const lastJobs = new WeakMap<StoredAssignment, Job<Input>>();

  function runsOf(org: Organisation, assignment: StoredAssignment): StoredRun[] {
    // Samples fill in only when there is no list at all. A drafted assignment starts with an empty
    // one and keeps it.
    assignment.runs ??= sampleRuns(
      assignment,
      threadOf(of(org), assignment, assignment.ownerId),
      org,
      clock.ms(),
    );
    return assignment.runs;
  }

  // Each outcome has to pass through here, since this is what clears `running`. A skipped or
  // failed run counts as the last run too.
  function end(assignment: StoredAssignment, run: StoredRun, outcome: Partial<StoredRun>) {
    Object.assign(run, outcome);
    Object.assign(assignment, { running: false, last_run_at: clock.iso() });
  }

  function deliver({ org, assignment, run }: Input) {
    const member = org.members.find(({ personId }) => personId === assignment.ownerId);
    // Checked at the end of the job, because the assignment may have been stopped or its owner may
    // have left the organisation since the start.
    if (assignment.status !== 'active' || !member)
      return end(assignment, run, { status: 'skipped', reason: STOPPED });
    if (assignment.broken_reason)
      return end(assignment, run, { status: 'failed', reason: assignment.broken_reason });

    const written = releaseOf(org, assignment, member);
    if (!written) return end(assignment, run, { status: 'skipped', reason: NOTHING_NEW });
    const [message] = release(org.id, assignment.id, written.title, written.text);
    end(assignment, run, {
      status: 'sent',
      title: written.title,
      released_at: message?.created_at,
    });
  }

  function releaseOf(org: Organisation, assignment: StoredAssignment, member: Member) {
    const now = clock.ms();
    const { about, condition, wake, title } = assignment;
    const write = RELEASES[about ?? ''];
    // A writer for the theme is used only if the organisation has trade data; otherwise the
    // analyst answers below.
    if (write && org.trade) return write({ points: org.points, trade: org.trade }, now);
    const topic = topicOf(inLanguage(condition, 'en'));
    // The analyst can't tell what this one waits for.
    if (!topic && wake.kind === 'event') return null;
    // A scheduled assignment without a recognised topic reports revenue. `now` is read once, so
    // the texts in different languages describe the same moment, as seen by the owner.
    const question = QUESTIONS[topic ?? 'revenue'];
    const text = inEveryLanguage(
      (language) => analyse(say(question, language), { org, member, language, now }).text,
    );
    return { title, text };
  }

  const queue = jobs.define<Input, void>({
    name: 'assignment-run',
    notFound: 'AGENT_ASSIGNMENT_NOT_FOUND',
    steps: () => 3,
    finish: ({ input }) => deliver(input),
  });

  // Checks nothing itself: callers make sure that the assignment is active and has no run in
  // progress. The job belongs to the owner, even when another member started it.
  function start(org: Organisation, assignment: StoredAssignment, trigger: string) {
    const run: StoredRun = {
      id: randomUUID(),
      status: 'running',
      trigger,
      created_at: clock.iso(),
    };
    runsOf(org, assignment).unshift(run);
    assignment.running = true;
    lastJobs.set(
      assignment,
      queue.start({ orgId: org.id, personId: assignment.ownerId }, { org, assignment, run }),
    );
  }

  /** Does what the clock has made due. There is no timer: this is called whenever the assignment is read. */
  function catchUp(org: Organisation, assignment: StoredAssignment) {
    const job = lastJobs.get(assignment);
    // A job that broke never reached deliver, so its run would stay “running” for good. The status
    // test makes this happen only once per run.
    if (job?.error && job.input.run.status === 'running')
      end(assignment, job.input.run, { status: 'failed', reason: job.error.text });
    // Compared as strings, which gives the order in time only while both are ISO times in the same
    // format.
    if (assignment.paused_until !== null && assignment.paused_until <= clock.iso()) {
      Object.assign(assignment, { status: 'active', paused_until: null });
    }
    // While a job is active nothing new starts; a run that falls due meanwhile waits for a later
    // read.
    if (assignment.status !== 'active' || (job && isActive(job))) return;

    const { next_run_at, checked_at, broken_reason } = assignment;
    if (next_run_at !== null && next_run_at <= clock.iso()) {
      // Counted from now, not from the missed time, so a gap gives one run and not a backlog. A
      // daily 9:00 assignment due on Tuesday but first read on Friday at noon runs once, and is
      // next due on Saturday.
      assignment.next_run_at = nextRunAt(assignment.wake, clock.ms());
      start(org, assignment, 'schedule');
    } else if (
      checked_at !== null &&
      !broken_reason &&
      Date.parse(checked_at) + CHECK_EVERY_MS <= clock.ms()
    ) {
      // Moves on even when the check finds nothing, so the next one is five minutes away.
      assignment.checked_at = clock.iso();
      // The sample data never change, so only a new assignment's first check finds something.
      if (assignment.runs?.length === 0 && assignment.proposedIn) start(org, assignment, 'event');
    }
  }

  return { runsOf, start, catchUp };
}
