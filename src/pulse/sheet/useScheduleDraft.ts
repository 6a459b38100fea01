import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { mergeIds } from '@/lib/idLists';
import { sameJson } from '@/lib/state/store';
import { useKeptInput } from '@/ui/navigation/keptInput';
import type { ReportDraft, ReportSettings } from '../schedules/automation';
import { initialReportDraft, isDraftChanged } from '../schedules/scheduleDraft';
import type { ScheduleSheetProps } from './sheetProps';

export type DraftEditor = ReturnType<typeof useScheduleDraft>;

type Lists = Pick<ReportDraft, 'pointIds' | 'recipientIds'>;
type Fields = Partial<Omit<ReportDraft, 'report'>>;

/** Only the fields that were touched, so that the others follow the schedule. */
type DraftEdits = Fields & {
  report?: Partial<ReportSettings>;
  /** The lists that the edited ones were made from: what colleagues change in them is followed too. */
  since?: Lists;
};

/** The draft as the user's edits on top of a baseline, so that a late default changes both alike. */
export function useScheduleDraft(props: ScheduleSheetProps) {
  const {
    mode,
    initialAutomation,
    initialName,
    initialPrompt,
    points = [],
    recipients,
    loadStatus = 'ready',
  } = props;
  const t = useT();
  const fresh = initialReportDraft(
    initialAutomation,
    initialName ?? t('notif.storyTitle'),
    points.map(({ id }) => id),
    recipients,
  );
  const initial =
    mode === 'create' && initialPrompt
      ? { ...fresh, report: { ...fresh.report, prompt: initialPrompt } }
      : fresh;

  // Fixed once the caller is ready, until the schedule itself is saved from the settings of a report opened here.
  const [held, setHeld] = useState<ReportDraft | null>(null);
  const [source, setSource] = useState(initialAutomation);
  const [edits, setEdits, settle] = useKeptInput<DraftEdits>(
    formName(props),
    {},
    // Opened on its build, the sheet never shows the form, whose kept input has to wait on.
    props.visible && !props.initialPreview,
  );
  const savedMeanwhile = mode === 'edit' && !sameJson(source, initialAutomation);
  if (loadStatus === 'ready' && (!held || savedMeanwhile)) {
    setHeld(initial);
    setSource(initialAutomation);
  }
  if (held && mode === 'create') {
    const late = (['pointIds', 'recipientIds'] as const).find(
      (list) => held[list].length === 0 && initial[list].length > 0,
    );
    if (late) setHeld({ ...held, [late]: initial[late] });
  }

  const baseline = held ?? initial;
  const { since = baseline, report, ...touched } = edits;
  const listOf = (list: keyof Lists) =>
    mergeIds(baseline[list], since[list], touched[list] ?? since[list]);
  const draft: ReportDraft = {
    ...baseline,
    ...touched,
    pointIds: listOf('pointIds'),
    recipientIds: listOf('recipientIds'),
    report: { ...baseline.report, ...report },
  };

  function change(fields: Fields) {
    const { pointIds, recipientIds } = draft;
    setEdits((old) => ({ ...old, pointIds, recipientIds, ...fields, since: baseline }));
  }

  return {
    baseline,
    draft,
    changed: isDraftChanged(baseline, draft),
    change,
    changeReport: (fields: Partial<ReportSettings>) =>
      setEdits((old) => ({ ...old, report: { ...old.report, ...fields } })),
    markSaved: setHeld,
    settle,
  };
}

/** A report suggested by a chat answer is another form than the blank one. */
export function formName({
  mode,
  initialAutomation,
  scheduleId,
  initialPrompt = '',
}: ScheduleSheetProps) {
  return `schedule/${mode}/${initialAutomation?.id ?? scheduleId ?? initialPrompt}`;
}
