/*
 * Lets a person ask for changes to a dashboard in words, follow the job that makes them and
 * answer, retry or cancel it. The routes validate the request and decide who may see a job, while
 * changeQueue owns the jobs and their transitions. Each job's input keeps the dashboard, the
 * request, the latest answer and the attached files, so the chat and the file downloads are read
 * from the jobs and not from a separate store. Jobs are looked up by owner first and then by
 * dashboard, and at most one active job per owner and dashboard is started here.
 */
import { randomUUID } from 'node:crypto';
import type {
  ActiveChangeJob,
  ChangeAnchor,
  ChangeChatReply,
  DashboardChangeJob,
} from '../../../src/api/dashboards/dashboardChanges.ts';
import { PERIOD_TYPES } from '../../figures/period.ts';
import { badRequest, Failure, notFound } from '../../http/failure.ts';
import { Fields } from '../../http/fields.ts';
import { FileReply, route, type Call } from '../../http/routes.ts';
import { isActive } from '../../jobs/job.ts';
import type { Group } from '../../service.ts';
import { widgetTitle } from '../../widgets/render.ts';
import { dashboardOf, jobOwnerOf, mayOpen, membershipOf } from '../../world/access.ts';
import type { Dashboard } from '../../world/records.ts';
import { widgetOf } from '../dashboards/widgets.ts';
import { changeQueue, type ChangeJob, type Said } from './changeQueue.ts';
import { jobReply, messagesOf } from './jobReply.ts';
import { revisionLog } from './revisionLog.ts';

/**
 * Counted in Unicode code points and applied to prompts and answers alike.
 */
const PROMPT_MAX = 2000;

/**
 * One general message for every conflict; the code carries the exact reason.
 */
const refusal = (code: string) =>
  new Failure(code, 409, { ru: 'Сейчас это невозможно', en: 'This can’t be done now' });

/** The AI editor's changes of a dashboard, and the conversation about them. */
export const changeJobs: Group = (service) => {
  const { world, clock } = service;
  const queue = service.stateOf(changeQueue);

  // Dashboards are compared by identity, so this works only with the live record and not with a
  // copy.
  const jobsOn = (dashboard: Dashboard, call: Call) =>
    queue.list(jobOwnerOf(world, call)).filter(({ input }) => input.dashboard === dashboard);

  // Reads a prompt or an answer, which have the same shape and differ only in the name of the text
  // field. It throws on bad input before anything has been stored.
  function readSaid(call: Call, field: string, dashboard: Dashboard): Said {
    const text = call.body.filled(field);
    // Spreading the string splits it by code point, so an emoji stored as two UTF-16 units counts
    // once, where the plain length would count two.
    if ([...text].length > PROMPT_MAX) throw badRequest(field);
    // Anchors and attachments may be left out; an absent list reads as empty.
    const records = (name: string) => (call.body.has(name) ? call.body.list(name) : []);
    const anchors = records('anchors').map((anchor) => {
      const fields = new Fields(anchor);
      // A widget may have been removed since its pin was dropped.
      const widget = dashboard.widgets.find(({ id }) => id === fields.text('widget_id'));
      // The spread comes first so that the checked comment and the title looked up here win over
      // anything the client sent under those names. A removed widget gets an empty title instead
      // of failing the request.
      return {
        ...(anchor as ChangeAnchor),
        comment: fields.filled('comment'),
        widget_title: widget ? widgetTitle(widget, call.language) : '',
      };
    });
    const files = records('attachments').map((file) => {
      const fields = new Fields(file);
      // The id is made here, and the attachment route finds the file by it. The bytes stay with
      // the job's input.
      return {
        id: randomUUID(),
        name: fields.text('name'),
        mime: fields.text('mime'),
        bytes: Buffer.from(fields.text('data_b64'), 'base64'),
      };
    });
    return { text, personId: call.personId, at: clock.iso(), anchors, files };
  }

  /** A route about one job of a dashboard that the caller may change; it replies with the job. */
  const jobRoute = (pattern: string, act: (job: ChangeJob, call: Call) => void) =>
    route(pattern, (call) => {
      const job = queue.get(jobOwnerOf(world, call, 'regular'), call.param('job'));
      // Checked on every call and not just at the start, as access may have changed since. A
      // caller who may not open the dashboard gets a not-found reply.
      if (!mayOpen(job.input.dashboard, membershipOf(world, call).member))
        throw notFound('BULK_JOB_NOT_FOUND');
      // Runs before the reply is built, so the client sees the job as the action left it. An
      // action refuses by throwing, and then no job is sent.
      act(job, call);
      return jobReply(job, call.language) satisfies DashboardChangeJob;
    });

  return [
    route('POST /orgs/:org/dashboards/:dash/change-jobs', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const period = call.body.has('period_type')
        ? call.body.oneOf('period_type', PERIOD_TYPES)
        : null;
      const running = jobsOn(dashboard, call).find(isActive);
      // A second request joins the active job and its own prompt is not used; reused tells the
      // client so.
      if (running) {
        // A conflict needs two different periods. If either the request or the running job has
        // none, the job is reused.
        if (period && (running.input.period ?? period) !== period)
          throw refusal('DASHBOARD_CHANGE_PERIOD_CONFLICT');
        return { ...jobReply(running, call.language), reused: true } satisfies DashboardChangeJob;
      }
      const focus = call.body.has('focus_widget_id')
        ? widgetOf(dashboard, call.body.text('focus_widget_id'))
        : null;
      // A widget in focus must belong to the requested period. With no period in the request, the
      // job takes the widget's own, as the input below shows.
      if (focus && period && focus.period_type !== period)
        throw refusal('WIDGET_PERIOD_OUT_OF_SCOPE');
      // The arguments are evaluated before the call, so an invalid prompt throws and no job is
      // started. The current revision is stored as base, to know what the dashboard was when the
      // change was asked for.
      const job = queue.start(jobOwnerOf(world, call), {
        dashboard,
        period: period ?? focus?.period_type ?? null,
        request: readSaid(call, 'prompt', dashboard),
        focus,
        placeholderName: call.body.optional('placeholder_dashboard_name'),
        asked: null,
        answer: null,
        operations: [],
        published: 0,
        base: service.stateOf(revisionLog).current(dashboard),
        stepAt: clock.iso(),
      });
      return { ...jobReply(job, call.language), reused: false } satisfies DashboardChangeJob;
    }),

    route('GET /orgs/:org/dashboards/:dash/change-chat', (call) => {
      const period = call.query.get('period_type');
      // A job without a period belongs to every period's conversation, since it falls back to the
      // one being asked for.
      const shown = jobsOn(dashboardOf(world, call, 'regular').dashboard, call).filter(
        ({ input }) => (input.period ?? period) === period,
      );
      // Takes the end of the list as the latest job, so this depends on the queue listing jobs
      // oldest first.
      const last = shown.at(-1);
      return {
        messages: shown.flatMap((job) => messagesOf(job, world, call.language)),
        busy: last?.status === 'running',
        active_job: last && last.status !== 'cancelled' ? jobReply(last, call.language) : null,
      } satisfies ChangeChatReply;
    }),

    route('GET /orgs/:org/dashboards/:dash/change-attachments/:file', (call) => {
      // Searches only the caller's jobs on this dashboard, in both the request and the answer, so
      // knowing a file's id is not enough to fetch it from elsewhere.
      const file = jobsOn(dashboardOf(world, call, 'regular').dashboard, call)
        .flatMap(({ input }) => [...input.request.files, ...(input.answer?.files ?? [])])
        .find(({ id }) => id === call.param('file'));
      if (!file) throw notFound('ATTACHMENT_NOT_FOUND');
      return new FileReply(file.bytes, file.mime);
    }),

    route('GET /orgs/:org/dashboard-change-jobs', (call) => {
      // Covers all dashboards of the organisation. The list test drops jobs whose dashboard is no
      // longer in it, and mayOpen drops those the member can't open now.
      const { org, member } = membershipOf(world, call);
      return queue
        .active(jobOwnerOf(world, call))
        .filter(
          ({ input }) =>
            org.dashboards.includes(input.dashboard) && mayOpen(input.dashboard, member),
        )
        .map((job) => jobReply(job, call.language)) satisfies ActiveChangeJob[];
    }),

    jobRoute('GET /orgs/:org/dashboard-change-jobs/:job', () => {}),

    jobRoute('POST /orgs/:org/dashboard-change-jobs/:job/answer', (job, call) => {
      // Read first, so that an invalid answer leaves the job still waiting. It is stored only
      // after the queue accepts it, so a refused answer does not replace an earlier one or its
      // files.
      const answer = readSaid(call, 'answer', job.input.dashboard);
      if (!queue.answer(job, answer.text)) throw refusal('BULK_JOB_NOT_AWAITING_ANSWER');
      job.input.answer = answer;
    }),

    jobRoute('POST /orgs/:org/dashboard-change-jobs/:job/retry', (job) => {
      // The conflict test comes first and short-circuits, so the queue is not asked to retry a job
      // that failed because the dashboard's revision had moved on.
      if (job.error?.code === 'DASHBOARD_REVISION_CONFLICT' || !queue.retry(job))
        throw refusal('BULK_JOB_NOT_RETRYABLE');
    }),

    jobRoute('POST /orgs/:org/dashboard-change-jobs/:job/cancel', (job) => {
      // The queue decides whether the job can still be cancelled; a false result becomes a 409
      // reply.
      if (!queue.cancel(job)) throw refusal('BULK_JOB_NOT_CANCELLABLE');
    }),
  ];
};
