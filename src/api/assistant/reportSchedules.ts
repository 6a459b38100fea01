import { changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  number,
  numberOrZero,
  oneOf,
  orElse,
  orNull,
  progressOf,
  shape,
  string,
  text,
  textOrNull,
} from '../reply';
import { isSameText } from '../sameText';
import { sendOnce } from '../sendOnce';

export type ReportOrientation = 'portrait' | 'landscape';

/** A symbol, up to two letters, or a photo; always on a colour of the avatar palette. */
export type ScheduleAvatar = {
  icon: string | null;
  text: string | null;
  color: string;
  image_base64?: string | null;
};

export type ReportScheduleWrite = {
  name: string;
  /** "daily", "weekly", "monthly", or one that this build doesn't know and keeps as it came. */
  cadence: string;
  /** NaN, like `minute`, where a newer cadence has no single time. */
  hour: number;
  minute: number;
  prompt: string;
  active: boolean;
  point_ids: string[];
  recipient_ids: string[];
  avatar?: ScheduleAvatar | null;
  presentation_enabled: boolean;
  presentation_orientation: ReportOrientation;
  theme_id?: string | null;
  theme_preset?: string | null;
};

export type ReportSchedule = ReportScheduleWrite & {
  id: string;
  /** The look of schedules from before there were presets. */
  presentation_style?: string | null;
  initial_preview_id?: string | null;
};

/** The fields to change. A list is sent as a whole, so it is made from the newest one. */
export type ReportScheduleChange = (
  newest: Pick<ReportSchedule, 'point_ids' | 'recipient_ids'>,
) => Partial<ReportScheduleWrite>;

/** The first issue of a report, built from a schedule that may not be saved yet. */
export type ReportPreview = {
  id: string;
  status: 'pending' | 'running' | 'succeeded' | 'failed';
  attempt?: number;
  schedule_id: string | null;
  draft: ReportScheduleWrite;
  markdown?: string | null;
  notification_id?: string | null;
};

export type ReportPreviewStart = {
  create_schedule: boolean;
  context_id: string;
  schedule_id: string | null;
  draft: ReportScheduleWrite;
};

const WRITE_FIELDS = {
  name: text,
  cadence: text,
  hour: orElse(number, NaN),
  minute: orElse(number, NaN),
  prompt: text,
  active: flag,
  point_ids: listOrEmpty(id),
  recipient_ids: listOrEmpty(id),
  avatar: orNull(
    shape<ScheduleAvatar>({
      icon: textOrNull,
      text: textOrNull,
      color: orElse(string, 'blue'),
      image_base64: orElse(string, undefined),
    }),
  ),
  presentation_enabled: flag,
  presentation_orientation: orElse(oneOf(['portrait', 'landscape']), 'landscape'),
  theme_id: textOrNull,
  theme_preset: textOrNull,
};

const readSchedule = shape<ReportSchedule>({
  ...WRITE_FIELDS,
  id,
  presentation_style: textOrNull,
  initial_preview_id: textOrNull,
});

const readPreview = shape<ReportPreview>({
  id,
  status: progressOf(['pending', 'running', 'succeeded', 'failed'], 'running'),
  attempt: numberOrZero,
  schedule_id: textOrNull,
  draft: shape<ReportScheduleWrite>(WRITE_FIELDS),
  markdown: textOrNull,
  notification_id: textOrNull,
});

const readLatestIssue = shape<{ notification_id: string | null }>({ notification_id: textOrNull });

/** Recurring AI reports. */
export const reportSchedules = {
  list: (org: string, send: Send = api) =>
    send(path`/orgs/${org}/report-schedules`).then(listOf(readSchedule)),

  /** The members who may receive reports about the given points. */
  eligibleRecipients: (org: string, pointIds: string[]) =>
    api(path`/orgs/${org}/report-schedules/eligible-recipients`, {
      method: 'POST',
      body: { point_ids: pointIds },
      reads: true,
    }).then(listOf(id)),

  create: (org: string, body: ReportScheduleWrite) =>
    sendOnce({
      kind: 'schedule',
      key: [org, body],
      look: () => reportSchedules.list(org),
      find: (added) =>
        added.find(
          ({ name, prompt, cadence, hour, minute }) =>
            isSameText(name, body.name) &&
            isSameText(prompt, body.prompt) &&
            cadence === body.cadence &&
            hour === body.hour &&
            minute === body.minute,
        ),
      send: () =>
        api(path`/orgs/${org}/report-schedules`, { method: 'POST', body }).then(readSchedule),
    }),

  update: (org: string, schedule: string, change: ReportScheduleChange) => {
    const url = path`/orgs/${org}/report-schedules/${schedule}`;
    return changeNewest({
      url,
      async read(send) {
        const newest = (await reportSchedules.list(org, send)).find(({ id }) => id === schedule);
        // Without one the service then tells that it is gone.
        const { point_ids, recipient_ids } = newest ?? { point_ids: [], recipient_ids: [] };
        return { lists: { point_ids, recipient_ids }, body: {} as Partial<ReportScheduleWrite> };
      },
      change({ lists, body }) {
        const changed = change(lists);
        const { point_ids = lists.point_ids, recipient_ids = lists.recipient_ids } = changed;
        return { lists: { point_ids, recipient_ids }, body: { ...body, ...changed } };
      },
      save: ({ body }, send) => send(url, { method: 'PATCH', body }).then(readSchedule),
    });
  },

  remove: (org: string, schedule: string) =>
    deleteListed(path`/orgs/${org}/report-schedules/${schedule}`, schedule, () =>
      reportSchedules.list(org),
    ),

  latestIssue: (org: string, schedule: string) =>
    api(path`/orgs/${org}/report-schedules/${schedule}/latest-issue`, {
      method: 'POST',
      repeats: true,
    }).then(readLatestIssue),

  preview: (org: string, body: object) =>
    api(path`/orgs/${org}/report-schedules/preview`, { method: 'POST', body }),

  /** The service knows a repeated start by its `context_id`. */
  startPreview: (org: string, body: ReportPreviewStart) =>
    api(path`/orgs/${org}/report-schedule-previews`, { method: 'POST', body, repeats: true }).then(
      readPreview,
    ),

  getPreview: (org: string, preview: string) =>
    api(path`/orgs/${org}/report-schedule-previews/${preview}`).then(readPreview),
};
