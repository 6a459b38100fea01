/*
 * Joins the draft editor, the preview build and the check of who may receive the report into one
 * form object. A change of points asks for the eligible recipients again, and the answer feeds
 * into valid, which guards both save and startBuild. Both also stop while busy, which covers a
 * save, a build being started and work by the caller.
 */
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { isEligible } from '../schedules/recipients';
import { reportSettingsChange } from '../schedules/scheduleDraft';
import type { ScheduleSheetProps } from './sheetProps';
import { usePreviewBuild } from './usePreviewBuild';
import { useScheduleDraft } from './useScheduleDraft';

const PREVIEW_POLL_MS = 2500;

export type ScheduleForm = ReturnType<typeof useScheduleForm>;

/** The draft, whether it may be saved, and the two ways of sending it. */
export function useScheduleForm(props: ScheduleSheetProps) {
  const {
    visible,
    mode,
    onSave,
    onPreview,
    onResolveEligibleRecipients: resolve,
    loadStatus = 'ready',
  } = props;
  const editor = useScheduleDraft(props);
  const { draft, baseline } = editor;
  const build = usePreviewBuild(props, PREVIEW_POLL_MS);
  const [saving, whileSaving] = useSingleFlight();

  const asks = visible && loadStatus === 'ready' && resolve !== undefined;
  // The ids as text form the key, so a new array with equal ids is the same question. A null key
  // stands for nothing to ask.
  const eligibility = useLoad(asks ? JSON.stringify(draft.pointIds) : null, async () =>
    resolve?.(draft.pointIds),
  );
  const eligible = eligibility.data ?? null;
  const eligibilityStatus = resolve ? eligibility.status : 'ready';
  const missingAccess = draft.recipientIds.some((id) => !isEligible(eligible, id));

  const valid =
    draft.name.trim() !== '' &&
    (mode === 'edit' || draft.report.prompt.trim() !== '') &&
    draft.pointIds.length > 0 &&
    draft.recipientIds.length > 0 &&
    eligibilityStatus === 'ready' &&
    !missingAccess;
  const busy = saving || build.starting || props.externalBusy === true;

  async function save() {
    if (!valid || busy) return;
    // Built from baseline and draft, so it carries the user's own changes and can be applied to a
    // newer state of the schedule.
    const change = mode === 'edit' ? reportSettingsChange(baseline, draft) : undefined;
    await whileSaving(async () => {
      const saved = await onSave(draft, change).then(
        () => true,
        () => false,
      );
      // The saved draft becomes the baseline, so the form no longer counts as changed.
      if (saved) editor.markSaved(draft);
      editor.settle(saved);
    });
  }

  /** Also the retry of a failed build. That hides the form, so the service is left to judge the draft. */
  function startBuild() {
    if (busy || !(valid || build.begun)) return;
    if (!onPreview) void save();
    else if (mode === 'edit') void build.start({ ...draft, active: false });
    else void build.start(draft).then(editor.settle);
  }

  return {
    ...editor,
    build,
    valid,
    busy,
    eligible,
    eligibilityStatus,
    missingAccess,
    retryEligibility: eligibility.retry,
    save,
    startBuild,
  };
}
