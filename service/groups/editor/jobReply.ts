/*
 * Turns a change job into what the client shows: its status with a list of items, and its part of
 * the chat. Each reply is worked out afresh from the job's status, its step count and the input
 * that the queue updates as it goes, so the step constants must match how the queue publishes. The
 * chat's closing message uses the same items and result revision as the job's own reply, which
 * keeps the two in agreement.
 */
import type {
  ChangeChatMessage,
  ChangeItemProgress,
  ChangeJobItem,
  DashboardChangeJob,
} from '../../../src/api/dashboards/dashboardChanges.ts';
import { say, type Language } from '../../language.ts';
import { widgetTitle } from '../../widgets/render.ts';
import { avatarAddress } from '../../world/people.ts';
import type { World } from '../../world/records.ts';
import {
  isQuestion,
  PLANNING_STEPS,
  STEPS_PER_WIDGET,
  widgetsOf,
  type ChangeJob,
  type Said,
} from './changeQueue.ts';
import { REBUILD } from './plan.ts';
import { dashboardAnswer, PLANNING_LINES, TEXTS } from './texts.ts';

function statusOf({ status, stepsDone, error }: ChangeJob): string {
  if (status === 'running') return stepsDone < PLANNING_STEPS ? 'planning' : 'running';
  // A conflict is one kind of failure, so its code has to be checked before the job's status is
  // looked up.
  if (error?.code === 'DASHBOARD_REVISION_CONFLICT') return 'conflict';
  return { asking: 'awaiting_answer', succeeded: 'done', failed: 'failed', cancelled: 'cancelled' }[
    status
  ];
}

export function itemsOf(job: ChangeJob, language: Language): ChangeJobItem[] {
  const { operations, published, period, request } = job.input;
  // The state of the one item at index `published`. With three operations and one published, a
  // running job gives done, running, pending. After a conflict the item reads as failed, because
  // the test is on the job's own status.
  const next =
    statusOf(job) === 'running' ? 'running' : job.status === 'failed' ? 'failed' : 'pending';
  // A removal is reported as an update. A widget to be created has no `widget_id` until it is
  // published, since before that it is on no dashboard.
  return operations.map(({ action, widget }, index) => ({
    operation_id: widget.id,
    action: action === 'create' ? 'create' : 'update',
    title: widgetTitle(widget, language),
    status: index < published ? 'done' : index === published ? next : 'pending',
    widget_id: action === 'create' && index >= published ? null : widget.id,
    period_type: period,
    attempt: job.attempt,
    design_scope: REBUILD.test(request.text) ? 'redraw' : null,
  }));
}

function progressOf({ stepsDone, input }: ChangeJob): ChangeItemProgress {
  // At step 3 the remainder is 0 and the stage is data; at step 4 it is 1 and the variants show.
  // `jobReply` asks for progress only from step 3 on, so the remainder is not negative.
  const designing = (stepsDone - PLANNING_STEPS) % STEPS_PER_WIDGET === 1;
  return {
    stage: designing ? 'variants' : 'data',
    label: '',
    started_at: input.stepAt,
    updated_at: input.stepAt,
    variants: designing
      ? [
          { mobile: 'accepted', desktop: 'working' },
          { mobile: 'working', desktop: 'waiting' },
        ]
      : [],
  };
}

/**
 * Until something is published, `base` is the revision that the plan was made for, which is not a
 * result of the job.
 */
const resultRevisionOf = ({ status, input }: ChangeJob) =>
  status === 'succeeded' && input.published > 0 ? input.base.id : null;

export function jobReply(job: ChangeJob, language: Language): DashboardChangeJob {
  const { dashboard, published, period } = job.input;
  const items = itemsOf(job, language);
  const line = PLANNING_LINES[job.stepsDone];
  return {
    id: job.id,
    dashboard_id: dashboard.id,
    dashboard_name:
      typeof dashboard.name === 'string' ? dashboard.name : say(dashboard.name, language),
    status: statusOf(job),
    items,
    items_ready: published,
    items_total: items.length,
    created_at: job.createdAt,
    period_type: period,
    selection: {
      intent: isQuestion(job.input) ? 'question' : 'change',
      preview_surface: 'mobile',
      scope: 'mobile',
    },
    progress: statusOf(job) === 'running' ? { [published]: progressOf(job) } : {},
    summary: line ? say(line, language) : '',
    result_revision_id: resultRevisionOf(job),
  };
}

/** The job's part of the conversation, oldest first. */
export function messagesOf(job: ChangeJob, world: World, language: Language): ChangeChatMessage[] {
  const { request, asked, answer, focus, dashboard } = job.input;
  // The job id with the kind is unique because a job has at most one message of each kind, and it
  // stays the same from reply to reply.
  const message = (kind: string, content: string, at: string): ChangeChatMessage => ({
    id: `${job.id}:${kind}`,
    job_id: job.id,
    role: 'assistant',
    kind,
    content,
    created_at: at,
  });

  // The files are cut down to id, name and type, which keeps their bytes out of the reply.
  function fromUser(kind: string, said: Said): ChangeChatMessage {
    const author = world.people.find(({ id }) => id === said.personId);
    return {
      ...message(kind, said.text, said.at),
      role: 'user',
      author_name: author?.name,
      author_avatar_url: author && avatarAddress(author),
      anchors: said.anchors,
      attachments: said.files.map(({ id, name, mime }) => ({ id, name, mime })),
    };
  }

  // Cancellation and failure are looked at before the question, so a question that failed shows
  // its error and not an answer.
  function outcome(at: string): ChangeChatMessage {
    if (job.status === 'cancelled') return message('status', say(TEXTS.stopped, language), at);
    if (job.status === 'failed')
      return message(
        statusOf(job) === 'conflict' ? 'conflict' : 'error',
        job.error?.code ?? '',
        at,
      );
    if (isQuestion(job.input)) {
      const titles = widgetsOf(job.input).map((widget) => widgetTitle(widget, language));
      return message('answer', dashboardAnswer(titles, dashboard.point_ids.length, language), at);
    }
    const revisionId = resultRevisionOf(job);
    return {
      ...message('result', say(revisionId ? TEXTS.published : TEXTS.unchanged, language), at),
      result_revision_id: revisionId,
      result_items: itemsOf(job, language),
    };
  }

  return [
    {
      ...fromUser('request', request),
      focus_widget: focus && { widget_title: widgetTitle(focus, language) },
    },
    asked && {
      ...message('question', say(asked.text, language), asked.at),
      options: asked.options?.map((option) => say(option, language)),
    },
    answer && fromUser('clarification', answer),
    job.endedAt === null ? null : outcome(job.endedAt),
  ].filter((entry) => entry !== null);
}
