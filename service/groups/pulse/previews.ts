/*
 * Runs the making of a report's first version as a background job. `start` checks the request,
 * then either picks up an earlier matching job or queues a new one, and may store a new schedule
 * along with it. When the job finishes, the report is built and delivered to the notification
 * feed. Clients follow the progress by asking for the preview again, and both routes answer
 * through `previewReply`.
 */
import { randomUUID } from 'node:crypto';
import type {
  ReportPreview,
  ReportScheduleWrite,
} from '../../../src/api/assistant/reportSchedules.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Job } from '../../jobs/job.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf, membershipOf } from '../../world/access.ts';
import type { Organisation } from '../../world/records.ts';
import type { Notification } from '../assistant/notification.ts';
import { notificationFeed } from '../assistant/notificationFeed.ts';
import { firstIssue } from './firstIssue.ts';
import { readSchedule } from './scheduleFields.ts';
import { scheduleState } from './scheduleState.ts';

/**
 * `scheduleId` is null for a preview that belongs to no schedule, and `contextId` recognises a
 * repeated request for such a preview.
 */
type Order = {
  org: Organisation;
  contextId: string;
  draft: ReportScheduleWrite;
  scheduleId: string | null;
};

const PREVIEWS = '/orgs/:org/report-schedule-previews';

/** The first version of a report. Starting it creates its schedule; finishing delivers it to its author. */
export const reportPreviews: Group = ({ world, clock, jobs, stateOf }) => {
  const schedules = stateOf(scheduleState);
  const queue = jobs.define<Order, Notification>({
    name: 'report-preview',
    notFound: 'REPORT_PREVIEW_NOT_FOUND',
    sharedWithOrg: true,
    // `previewReply` relies on there being more than two steps to show both waiting states.
    steps: () => 6,
    // The theme is looked up when the job finishes, not when it starts. The report goes to the
    // job's owner alone, whatever recipients the draft names.
    finish: ({ input, owner }) =>
      stateOf(notificationFeed).deliver(owner.orgId, {
        ...firstIssue({ ...input, theme: schedules.themeOf(input.draft) }, clock),
        recipients: [owner.personId],
      }),
  });

  function start(call: Call) {
    const { org } = membershipOf(world, call, 'master_user');
    const owner = jobOwnerOf(world, call);
    const contextId = call.body.filled('context_id');
    const scheduleId = call.body.optional('schedule_id');
    const draft = readSchedule(call.body.record('draft'), org);
    // An id from the client has to exist before a job may refer to it.
    if (scheduleId && !schedules.of(org).some(({ id }) => id === scheduleId))
      throw notFound('REPORT_SCHEDULE_NOT_FOUND');

    // Keeps a repeated request from making a second report. For a known schedule, a job that
    // hasn't succeeded is picked up again, while a succeeded one makes way for a new job. Without
    // a schedule, the same `context_id` finds its job in any state.
    const earlier = queue
      .list(owner)
      .find(({ input, status }) =>
        scheduleId
          ? input.scheduleId === scheduleId && status !== 'succeeded'
          : input.contextId === contextId,
      );
    if (earlier) {
      // The earlier job is returned with the draft it was started with; the draft just read isn't
      // passed on.
      queue.retry(earlier);
      return earlier;
    }
    // The id is made before the job because the order must contain it, and the schedule is stored
    // after the job because it needs the job's id. A new id also takes precedence over a
    // `schedule_id` in the request.
    const createdId = call.body.flag('create_schedule') ? randomUUID() : null;
    const job = queue.start(owner, { org, contextId, draft, scheduleId: createdId ?? scheduleId });
    if (createdId)
      schedules.of(org).unshift({ ...draft, id: createdId, initial_preview_id: job.id });
    return job;
  }

  return [
    route(`POST ${PREVIEWS}`, (call) => previewReply(start(call), call)),
    route(`GET ${PREVIEWS}/:preview`, (call) =>
      previewReply(queue.get(jobOwnerOf(world, call, 'master_user'), call.param('preview')), call),
    ),
  ];
};

function previewReply(
  { id, status, stepsDone, attempt, input, result }: Job<Order, Notification>,
  { language }: Call,
) {
  // A job with one step done still shows as 'pending', and from the second on as 'running'.
  // Attempts are reported from zero, so the first one, counted as 1 in the job, goes out as 0.
  const underWay = stepsDone < 2 ? 'pending' : 'running';
  return {
    id,
    status: status === 'succeeded' || status === 'failed' ? status : underWay,
    attempt: attempt - 1,
    schedule_id: input.scheduleId,
    draft: input.draft,
    markdown: result && say(result.texts, language).body,
    notification_id: result?.id ?? null,
  } satisfies ReportPreview;
}
