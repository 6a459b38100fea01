/*
 * Converts schedules from the service's shape to the `Automation` of the lists and the draft of
 * the forms, and back. Edits are found by passing the old and the new draft through `toWrite` and
 * comparing the results, so a difference that vanishes on writing, such as spaces around a name,
 * is no change. `reportSettingsPatch` finds the changed fields, and `reportSettingsChange` merges
 * the id lists among them with the newest saved ones.
 */
import type {
  ReportPreview,
  ReportSchedule,
  ReportScheduleChange,
  ReportScheduleWrite,
} from '@/api/assistant/reportSchedules';
import { mergeRequiredIds } from '@/lib/idLists';
import { sameJson } from '@/lib/state/store';
import {
  DEFAULT_AVATAR,
  DEFAULT_REPORT,
  DEFAULT_REPORT_THEME,
  type Automation,
  type AutomationDraft,
  type ReportDraft,
  type ReportSettings,
  type ReportThemePreset,
} from './automation';
import { defaultRecipientIds, type PulseRecipient } from './recipients';
import { joinTime, splitTime } from './sendTime';

/** A schedule, or the draft that a preview echoes. */
type ScheduleFields = Omit<ReportSchedule, 'id'>;

const LEGACY_STYLES: Partial<Record<string, ReportThemePreset>> = {
  light_clean: 'paper',
  data_cinema: 'lime',
  bold_operator: 'poster',
};

export function scheduleTheme({ theme_id, theme_preset, presentation_style }: ScheduleFields) {
  // Exactly one of the two fields is set in the result. An id wins over a preset that came with
  // it, and an empty id counts as none.
  if (theme_id) return { themePreset: null, themeId: theme_id };
  // A preset comes before an old style; a style that is missing or not in the table gives the
  // default.
  return {
    themePreset: theme_preset || (LEGACY_STYLES[presentation_style ?? ''] ?? DEFAULT_REPORT_THEME),
    themeId: null,
  };
}

export function reportSettingsFromApi(schedule: ScheduleFields): ReportSettings {
  // The defaults supply the weekday and the day of the month; the fields after them come from the
  // schedule.
  return {
    ...DEFAULT_REPORT,
    cadence: schedule.cadence,
    time: joinTime(schedule),
    prompt: schedule.prompt,
    presentationEnabled: schedule.presentation_enabled,
    orientation: schedule.presentation_orientation,
    ...scheduleTheme(schedule),
  };
}

export function scheduleToAutomation(schedule: ReportSchedule): Automation {
  // An empty name becomes undefined, so that `automationTitle` falls back to the title key instead
  // of showing an empty title.
  return {
    id: schedule.id,
    kind: 'scheduled_report',
    titleKey: 'pulse.defaultReportName',
    customTitle: schedule.name || undefined,
    scopeKeys: [],
    pointIds: schedule.point_ids,
    status: schedule.active ? 'active' : 'paused',
    recipientIds: schedule.recipient_ids,
    avatar: schedule.avatar ?? undefined,
    report: reportSettingsFromApi(schedule),
  };
}

export function previewToAutomation({ id, schedule_id, draft }: ReportPreview): Automation {
  // A preview without a schedule is listed under its own id, so "7" becomes "preview:7".
  return scheduleToAutomation({ ...draft, id: schedule_id ?? `preview:${id}` });
}

export function initialReportDraft(
  automation: Automation | null | undefined,
  defaultName: string,
  defaultPointIds: string[],
  recipients: readonly PulseRecipient[],
): ReportDraft {
  // The defaults replace missing values, not empty ones: a schedule saved without recipients stays
  // that way instead of gaining the current user. With no automation the draft starts active.
  // `presentationEnabled` comes last so that it overrides the schedule's own value.
  return {
    kind: 'scheduled_report',
    name: automation?.customTitle ?? defaultName,
    scopeKeys: automation?.scopeKeys ?? [],
    pointIds: automation?.pointIds ?? defaultPointIds,
    recipientIds: automation?.recipientIds ?? defaultRecipientIds(recipients),
    active: automation?.status !== 'paused',
    avatar: automation?.avatar ?? DEFAULT_AVATAR,
    report: { ...DEFAULT_REPORT, ...automation?.report, presentationEnabled: true },
  };
}

/** Null for a draft that describes no report. */
export function automationDraftToWrite(draft: AutomationDraft): ReportScheduleWrite | null {
  return draft.report ? toWrite({ ...draft, report: draft.report }) : null;
}

/** The fields that changed. An update never changes the prompt. */
export function reportSettingsPatch(
  before: ReportDraft,
  after: ReportDraft,
): Partial<ReportScheduleWrite> {
  // `write` is what gets sent, `next` only what gets compared. From 07:05 to 07:30, the pairs [7,
  // 5] and [7, 30] differ under both `hour` and `minute`, so the patch holds hour 7 as well as
  // minute 30.
  const old = comparable(toWrite(before));
  const write = toWrite(after);
  const next = comparable(write);
  // Goes by the keys of the new write: a change from a custom theme to "mono" yields
  // `theme_preset` alone, since the old side has no such key and the new one has no `theme_id`.
  return Object.fromEntries(
    Object.entries(write).filter(([key]) => key !== 'prompt' && !sameJson(old[key], next[key])),
  );
}

/** What to save of them: of the points and recipients only what was added and removed. */
export function reportSettingsChange(
  before: ReportDraft,
  after: ReportDraft,
): ReportScheduleChange {
  const patch = reportSettingsPatch(before, after);
  const { point_ids, recipient_ids } = patch;
  // A function, because the newest lists are known only when the change is applied. An untouched
  // list is absent from the patch and stays out; an emptied one is still an array, hence truthy,
  // and gets merged.
  return (newest) => ({
    ...patch,
    ...(point_ids && {
      point_ids: mergeRequiredIds(newest.point_ids, before.pointIds, point_ids),
    }),
    ...(recipient_ids && {
      recipient_ids: mergeRequiredIds(newest.recipient_ids, before.recipientIds, recipient_ids),
    }),
  });
}

/**
 * The prompt is compared separately because the patch leaves it out. It is compared untrimmed, so
 * a trailing space counts there, though not in the name.
 */
export function isDraftChanged(before: ReportDraft, after: ReportDraft): boolean {
  return (
    before.report.prompt !== after.report.prompt ||
    Object.keys(reportSettingsPatch(before, after)).length > 0
  );
}

function toWrite({
  name,
  active,
  pointIds,
  recipientIds,
  avatar,
  report,
}: ReportDraft): ReportScheduleWrite {
  // Only one theme field is written: the id if there is one, otherwise the preset, or the default
  // where the draft has neither.
  return {
    name: name.trim(),
    cadence: report.cadence,
    ...splitTime(report.time),
    prompt: report.prompt.trim(),
    active,
    point_ids: [...pointIds],
    recipient_ids: [...recipientIds],
    avatar,
    presentation_enabled: true,
    presentation_orientation: report.orientation,
    ...(report.themeId
      ? { theme_id: report.themeId }
      : { theme_preset: report.themePreset ?? DEFAULT_REPORT_THEME }),
  };
}

/**
 * Avatars are equal whatever their key order, and an absent field equals null. A time counts as one, or a changed minute
 * would be joined to the hour that a colleague has chosen meanwhile.
 */
function comparable({ avatar, ...write }: ReportScheduleWrite): Record<string, unknown> {
  const time = [write.hour, write.minute];
  return {
    ...write,
    hour: time,
    minute: time,
    avatar: [avatar?.icon, avatar?.text, avatar?.color, avatar?.image_base64],
  };
}
