import { api } from '../client';
import { path } from '../path';

export type ReportCadence = 'daily' | 'weekly' | 'monthly';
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
  cadence: ReportCadence;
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

/** Recurring AI reports. */
export const reportSchedules = {
  list: (org: string) => api<ReportSchedule[]>(path`/orgs/${org}/report-schedules`),

  /** The members who may receive reports about the given points. */
  eligibleRecipients: (org: string, pointIds: string[]) =>
    api<string[]>(path`/orgs/${org}/report-schedules/eligible-recipients`, {
      method: 'POST',
      body: { point_ids: pointIds },
    }),

  create: (org: string, body: ReportScheduleWrite) =>
    api<ReportSchedule>(path`/orgs/${org}/report-schedules`, { method: 'POST', body }),

  update: (org: string, schedule: string, body: Partial<ReportScheduleWrite>) =>
    api<ReportSchedule>(path`/orgs/${org}/report-schedules/${schedule}`, { method: 'PATCH', body }),

  remove: (org: string, schedule: string) =>
    api(path`/orgs/${org}/report-schedules/${schedule}`, { method: 'DELETE' }),

  latestIssue: (org: string, schedule: string) =>
    api<{ notification_id: string | null }>(
      path`/orgs/${org}/report-schedules/${schedule}/latest-issue`,
      { method: 'POST' },
    ),

  preview: (org: string, body: object) =>
    api(path`/orgs/${org}/report-schedules/preview`, { method: 'POST', body }),

  startPreview: (org: string, body: ReportPreviewStart) =>
    api<ReportPreview>(path`/orgs/${org}/report-schedule-previews`, { method: 'POST', body }),

  getPreview: (org: string, preview: string) =>
    api<ReportPreview>(path`/orgs/${org}/report-schedule-previews/${preview}`),
};
