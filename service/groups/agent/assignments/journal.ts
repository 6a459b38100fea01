/*
 * Serves the routes that start a run by hand and that show past runs as a plain list, as counts
 * per day, or as pages of one day. The three reading routes share one path: the assignment is
 * first brought up to date with the clock, then its runs are translated for the caller and linked
 * to messages in the caller's thread. Reading can therefore start a run that has fallen due.
 */
import type { AssignmentRun, JournalDayPage, RunJournal } from '../../../../src/api/agent/run.ts';
import { route, type Call } from '../../../http/routes.ts';
import type { Group } from '../../../service.ts';
import { inLanguage } from '../../../world/names.ts';
import { agentState } from '../agentState.ts';
import { assignmentReply } from '../assignmentReply.ts';
import { alreadyRunning, wrongStatus } from './refusals.ts';
import { assignmentRuns } from './runs.ts';

/**
 * Only reported to the client; nothing here deletes older runs.
 */
const KEEP_DAYS = 90;
const DEFAULT_LIMIT = 20;

/** The local day, as in "2026-03-05". */
const dayOf = (time: string) => new Date(time).toLocaleDateString('sv');
/**
 * A missing, zero or non-numeric limit falls back to 20.
 */
const limitOf = (call: Call) => Number(call.query.get('limit')) || DEFAULT_LIMIT;

/** Running an assignment by hand, and the record of its runs. */
export const assignmentJournal: Group = (service) => {
  const { open, assignmentOf, threadOf } = service.stateOf(agentState);
  const { runsOf, start, catchUp } = service.stateOf(assignmentRuns);

  /** Newest first; a run's message is the one in the caller's own thread. */
  function runReplies(call: Call): AssignmentRun[] {
    const { org, data } = open(call);
    const assignment = assignmentOf(call);
    // Has to come before runsOf, so that a run started or closed by this very read is already in
    // the reply.
    catchUp(org, assignment);
    const releases = threadOf(data, assignment, call.personId).messages.filter(
      ({ releaseTitle }) => releaseTitle,
    );
    return runsOf(org, assignment).map(({ title, reason, released_at, ...run }) => ({
      ...run,
      title: title ? inLanguage(title, call.language) : null,
      reason: reason ? inLanguage(reason, call.language) : null,
      // Each recipient's copy is stamped by itself, a moment apart.
      message_id:
        releases.findLast(
          ({ created_at }) =>
            Math.abs(Date.parse(created_at) - Date.parse(released_at ?? '')) < 200,
        )?.id ?? null,
    }));
  }

  return [
    route('POST /orgs/:org/agent/assignments/:assignment/run', (call) => {
      const assignment = assignmentOf(call);
      if (assignment.status !== 'active') throw wrongStatus();
      // `running` is set by start and cleared when the run ends, so a second request in between is
      // refused instead of starting a parallel run.
      if (assignment.running) throw alreadyRunning();
      start(open(call).org, assignment, 'manual');
      return assignmentReply(service, call, assignment);
    }),

    route('GET /orgs/:org/agent/assignments/:assignment/runs', (call) =>
      runReplies(call).slice(0, limitOf(call)),
    ),

    route('GET /orgs/:org/agent/assignments/:assignment/journal', (call) => {
      const runs = runReplies(call);
      // A Set keeps the order of insertion, so the days come out newest first like the runs. Days
      // without a run do not appear.
      const days = [...new Set(runs.map((run) => dayOf(run.created_at)))].map((date) => {
        const ofDay = runs.filter((run) => dayOf(run.created_at) === date);
        // A run still in progress counts in `total` but in none of the three: two sent and one
        // running give total 3, sent 2, skipped 0, failed 0.
        const count = (status: string) => ofDay.filter((run) => run.status === status).length;
        return {
          date,
          total: ofDay.length,
          sent: count('sent'),
          skipped: count('skipped'),
          failed: count('failed'),
        };
      });
      return { days, today: dayOf(service.clock.iso()), keep_days: KEEP_DAYS } satisfies RunJournal;
    }),

    route('GET /orgs/:org/agent/assignments/:assignment/journal/:date', (call) => {
      const onlyProblems = call.query.get('only') === 'problems';
      const ofDay = runReplies(call).filter(
        ({ created_at, status }) =>
          dayOf(created_at) === call.param('date') &&
          (!onlyProblems || ['skipped', 'failed'].includes(status)),
      );
      // The cursor is the id of the last run on the previous page. Without one findIndex gives -1,
      // and the + 1 makes the page start at 0; an unknown id does the same. The search is in the
      // filtered list, so `only` has to stay the same from page to page.
      const rest = ofDay.slice(ofDay.findIndex(({ id }) => id === call.query.get('cursor')) + 1);
      const runs = rest.slice(0, limitOf(call));
      return {
        runs,
        next_cursor: rest.length > runs.length ? (runs.at(-1)?.id ?? null) : null,
      } satisfies JournalDayPage;
    }),
  ];
};
